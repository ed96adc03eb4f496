/// <summary>
/// Calls in real time that belong to a component's object: hiding or destroying it ends them. A delay of 0 is the next
/// frame, never inside the call.
/// </summary>
public static class MonoExtensions
{
    public static Routine InvokeSafe(this Component behavior, Action? method, float delayInSeconds) =>
        behavior.Run(Once(method, delayInSeconds));

    /// <summary>After the delay, then again and again with the interval between two calls, until the routine is ended.</summary>
    public static Routine InvokeRepeatingSafe(this Component behavior, Action? method, float delay, float repeatRate) =>
        behavior.Run(Repeat(method, delay, repeatRate));

    static IEnumerator<Wait> Once(Action? method, float delay)
    {
        yield return Wait.RealSeconds(delay);
        method?.Invoke();
    }

    static IEnumerator<Wait> Repeat(Action? method, float delay, float repeatRate)
    {
        yield return Wait.RealSeconds(delay);
        while (true)
        {
            // A countdown that fails once goes on ticking.
            if (method != null) Stage.Guard(method, static m => m());
            yield return Wait.RealSeconds(repeatRate);
        }
    }
}
