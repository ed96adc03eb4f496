/// <summary>The outfits in use. The members are named as stored.</summary>
public sealed class FashionUsingModel
{
    public const int DefaultWaiter = 1, DefaultReceptionist = 2;

    public int wid = DefaultWaiter;
    public int rid = DefaultReceptionist;
}
