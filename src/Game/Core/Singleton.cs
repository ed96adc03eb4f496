/// <summary>A plain object that is made on first request and then stays.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly PerStage<T> instance = new(static () => new T());

    public static T Instance => instance.Value;
}
