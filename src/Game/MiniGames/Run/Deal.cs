/// <summary>How the pieces of a new board appear.</summary>
public static class Deal
{
    const float PieceSeconds = .2f, FirstToLast = .25f;

    /// <summary>One after the other. They can be tapped from the start.</summary>
    public static void PopIn(List<Node> pieces)
    {
        foreach (var (index, piece) in pieces.Index())
        {
            piece.Scale = new(.7f);
            piece.ScaleTo(1, PieceSeconds).Eased(Ease.OutBack).Delayed(FirstToLast * index / pieces.Count);
        }
    }
}
