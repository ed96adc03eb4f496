/// <summary>What the map shows by itself of the outfits.</summary>
public static class FashionSteps
{
    /// <summary>The tutorial, once they are open.</summary>
    public static Action CanAutoTutFashion(Action? next) => () => next?.Invoke();
}
