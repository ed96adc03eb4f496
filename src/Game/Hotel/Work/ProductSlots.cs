namespace GamePlay;

/// <summary>Places for products: the children of a node but the last, which holds everything else. A shown one is in stock.</summary>
readonly struct ProductSlots(Node target)
{
    IEnumerable<Node> All => target.Children.Take(target.Children.Count - 1);

    public int Count => All.Count(static s => s.Active);

    /// <summary>Never more than there are places.</summary>
    public bool IsFull(int quantity) => Count >= Math.Min(quantity, target.Children.Count - 1);

    public void FillOne(int quantity)
    {
        if (All.Take(quantity).FirstOrDefault(static s => !s.Active) is { } free) free.Active = true;
    }

    public void FillAll(int quantity)
    {
        foreach (var slot in All.Take(quantity)) slot.Active = true;
    }

    public bool TakeOne()
    {
        if (All.FirstOrDefault(static s => s.Active) is not { } product) return false;
        product.Active = false;
        return true;
    }
}
