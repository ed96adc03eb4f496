/// <summary>A plain object that is made on first request and then stays until it is released.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly PerStage<T> instance = new(static () => new T());

    public static T Instance => instance.Value;

    /// <summary>The next request makes a new one.</summary>
    public static void Release() => instance.Reset();
}
