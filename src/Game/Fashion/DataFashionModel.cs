/// <summary>Outfits of the waiter (ow) and the receptionist (or), and those in use. The members are named as stored.</summary>
public sealed class DataFashionModel
{
    public List<int> ow = [];
    public List<int> or = [];
    public FashionUsingModel us = new();
}
