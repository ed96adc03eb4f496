/// <summary>
/// Lives that are lost with levels and come back with time, on the device's clock. The map's levels have one pool, the
/// tulip event and the world tour have their own; the rules are the same.
/// </summary>
public abstract class HeartPool<T> : Singleton<T> where T : HeartPool<T>, new()
{
    const string RecoverySince = "time_recovery";
    const string UnlimitedUntil = "time_unlimit";
    bool isInit;

    /// <summary>Where the two times are saved.</summary>
    protected abstract DataItemBase Data { get; }
    protected abstract int Hearts { get; set; }
    protected abstract int Max { get; }

    /// <summary>Seconds until one heart is back.</summary>
    protected abstract int Interval { get; }

    /// <summary>The longest time without limit, in seconds, that several grants can add up to.</summary>
    protected abstract int UnlimitMax { get; }

    /// <summary>Whether the level that ends now is played for hearts of this pool.</summary>
    protected virtual bool CountsNow => true;
    protected abstract void AnnounceUnlimit();
    protected virtual void OnLost() { }

    static DateTime Now => Stage.Current.Clock.DeviceNow;

    /// <summary>Hearts come back from now on.</summary>
    public static void Init() => Instance.isInit = true;

    public static int GetHeart() => Instance.Hearts;
    public static bool IsFull() => GetHeart() >= Instance.Max;

    /// <summary>How many more the player can hold.</summary>
    public static int GetMissing() => Math.Max(0, Instance.Max - GetHeart());

    public static bool CanPlay() => IsUnLimit() || GetHeart() > 0;

    /// <summary>What goes beyond the most a player can hold is lost.</summary>
    public static void AddHeart(int num)
    {
        if (IsFull()) return;
        Instance.Hearts = Math.Min(GetHeart() + num, Instance.Max);
        if (IsFull()) ResetRecoverTime();
    }

    public static void SetFullHeart() => Instance.Hearts = Instance.Max;

    /// <summary>A level was lost or left.</summary>
    public static void Minus()
    {
        if (GetHeart() <= 0 || IsUnLimit() || !Instance.CountsNow) return;
        Instance.OnLost();
        Instance.Hearts--;
        if (Instance.Data.GetString(RecoverySince, "") == "") SetRecoverTime();
    }

    /// <summary>Brings back the hearts that are due; called twice a second.</summary>
    public static void Update()
    {
        var pool = Instance;
        if (!pool.isInit || IsFull()) return;
        double elapsed = (Now - GetTimeRecover()).TotalSeconds;
        if ((long)elapsed < pool.Interval) return;
        int due = (int)MathF.Floor((float)elapsed / pool.Interval);
        AddHeart(due);
        if (!IsFull()) AddTimeRecover(due * pool.Interval);
    }

    public static void SetRecoverTime() => Instance.Data.SetString(RecoverySince, DateTimeUtils.GetStringFormatExact(Now));
    public static void ResetRecoverTime() => Instance.Data.SetString(RecoverySince, "");

    public static void AddTimeRecover(int seconds)
    {
        DateTime since = default;
        if (DateTimeUtils.TryParseExact(Instance.Data.GetString(RecoverySince, ""), ref since))
            Instance.Data.SetString(RecoverySince, DateTimeUtils.GetStringFormatExact(since.AddSeconds(seconds)));
    }

    /// <summary>Since when the next heart has been on its way. Where that is not known it was long ago, and all come back.</summary>
    public static DateTime GetTimeRecover()
    {
        string text = Instance.Data.GetString(RecoverySince, "");
        DateTime since = default;
        if (!DateTimeUtils.TryParseExact2(text, ref since) && text != "") SetRecoverTime();
        return since;
    }

    /// <summary>Seconds until the next heart.</summary>
    public static int GetTimeRecoverTimeLeft() =>
        (int)Math.Max(int.MinValue, Instance.Interval + Math.Truncate((GetTimeRecover() - Now).TotalSeconds));

    public static bool IsUnLimit() => GetUnlimitTime() > 0;

    /// <summary>Seconds left without limit; 0 or less when there is one.</summary>
    public static int GetUnlimitTime()
    {
        DateTime until = default;
        return DateTimeUtils.TryParseExact(Instance.Data.GetString(UnlimitedUntil, ""), ref until) ? (int)(until - Now).TotalSeconds : 0;
    }

    public static void SetUnlimit(int seconds)
    {
        Instance.Data.SetString(UnlimitedUntil, DateTimeUtils.EndAfter(Now, seconds));
        Instance.AnnounceUnlimit();
    }

    /// <summary>Longer than the maximum only by one large grant, and never shorter than before.</summary>
    public static void AddUnlimit(int seconds)
    {
        int left = GetUnlimitTime();
        SetUnlimit(left > 0 ? Math.Max(left, Math.Min(left + seconds, Instance.UnlimitMax)) : seconds);
    }
}
