/// <summary>The outfits in use. The members are named as stored.</summary>
public sealed class FashionUsingModel
{
    public int wid = 1;
    public int rid = 2;
}
