/// <summary>The component of a kind that was made last, as long as it lives.</summary>
public sealed class Latest<T> where T : Component
{
    readonly PerStage<T?> made = new(static () => null);

    public T? Value
    {
        get => made.Value is { Alive: true } living ? living : null;
        set => made.Value = value;
    }
}
