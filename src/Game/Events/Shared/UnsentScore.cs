using System.Globalization;
using System.Security.Cryptography;
using Lobbyhop.Host.Storage;

/// <summary>
/// The points and wins of one round that the server has not confirmed. They are kept on the device, encrypted, and wait for their
/// account if another one logs in.
/// </summary>
/// <param name="prefix">Of its preference keys.</param>
sealed class UnsentScore(string prefix, int eventId)
{
    readonly int player = DataLoginUtils.SyncUserId;

    static PreferenceValues Values => Stage.Current.Preferences.Device;

    public int Score { get => Read(""); set => Write("", value); }
    public int Wins { get => Read("_win"); set => Write("_win", value); }

    /// <summary>The points of the best of these wins.</summary>
    public int Best { get => Read("_best"); set => Write("_best", value); }

    // The last request while it has no reply: what it carried, and the player's total before it.
    int SentScore { get => Read("_sent_score"); set => Write("_sent_score", value); }
    int SentWins { get => Read("_sent_win"); set => Write("_sent_win", value); }
    int TotalBefore { get => Read("_sent_total"); set => Write("_sent_total", value); }

    /// <param name="total">The player's total on the server before the request.</param>
    public void MarkSent(int score, int wins, int total)
    {
        SentScore = score;
        SentWins = wins;
        TotalBefore = total;
        // On disk before the request leaves, or a killed game would send the points again.
        Stage.Current.Preferences.Save();
    }

    /// <summary>Removes what the last request carried if the server's total shows that only its reply was lost.</summary>
    /// <returns>The removed points.</returns>
    public int RemoveIfBooked(int total) => total - TotalBefore >= SentScore ? RemoveSent() : 0;

    /// <returns>The removed points.</returns>
    public int RemoveSent()
    {
        int sent = SentScore;
        Score -= sent;
        Wins -= SentWins;
        if (Wins == 0) Best = 0;
        UnmarkSent();
        return sent;
    }

    public void UnmarkSent()
    {
        SentScore = 0;
        SentWins = 0;
        TotalBefore = 0;
    }

    string Key(string name) => EncryptUtils.EncryptStringDefault($"{prefix}{name}{eventId}_{player}");

    void Write(string name, int amount)
    {
        if (amount > 0) Values.SetString(Key(name), EncryptUtils.EncryptStringDefault($"{amount}"));
        else Values.Delete(Key(name));
    }

    /// <summary>A damaged entry counts as 0.</summary>
    int Read(string name)
    {
        string key = Key(name);
        if (!Values.Has(key)) return 0;
        try
        {
            return Math.Max(0, int.Parse(EncryptUtils.DecryptStringDefault(Values.GetString(key)), CultureInfo.InvariantCulture));
        }
        catch (Exception e) when (e is FormatException or OverflowException or CryptographicException)
        {
            Values.Delete(key);
            return 0;
        }
    }
}
