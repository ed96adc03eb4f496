using System.Globalization;
using System.Security.Cryptography;

/// <summary>
/// Submits the scores of a leaderboard event. What could not reach the server is kept on the device and goes with the next
/// submission of the same round.
/// </summary>
/// <param name="key">The start of its preference keys.</param>
/// <param name="request">Makes the request from score, event id and number of wins.</param>
sealed class ScoreOutbox(string key, Func<int, int, int, APIAddScoreRequest> request)
{
    /// <summary>By event id, the part of the kept score that a request is carrying now. A second request must not add it again.</summary>
    readonly Dictionary<int, int> inFlight = [];

    /// <param name="onDone">Gets the amount that the server accepted, kept points included; 0 if it refused or did not answer.</param>
    public void Submit(int eventId, int score, Action<int> onDone)
    {
        int user = DataLoginUtils.SyncUserId;
        int carried = Math.Max(0, Read(ScoreKey(eventId)) - inFlight.GetValueOrDefault(eventId));
        int wins = 1 + Read(WinKey(eventId));
        DataUtils.DeleteKey(WinKey(eventId));
        inFlight[eventId] = inFlight.GetValueOrDefault(eventId) + carried;

        APIHandler.SendPost(request(score + carried, eventId, wins), reply =>
        {
            bool accepted = reply.IsSucessRequest();
            Settle(accepted ? -carried : 0, 0);
            onDone(accepted ? score + carried : 0);
        }, (_, _) =>
        {
            Settle(score, wins);
            onDone(0);
        });

        void Settle(int scoreChange, int winChange)
        {
            inFlight[eventId] -= carried;
            if (user != DataLoginUtils.SyncUserId) return;
            Add(ScoreKey(eventId), scoreChange);
            Add(WinKey(eventId), winChange);
        }
    }

    public void Discard(int eventId)
    {
        DataUtils.DeleteKey(ScoreKey(eventId));
        DataUtils.DeleteKey(WinKey(eventId));
    }

    string ScoreKey(int eventId) => EncryptUtils.EncryptStringDefault($"{key}{eventId}");
    string WinKey(int eventId) => EncryptUtils.EncryptStringDefault($"{key}_win{eventId}");

    static void Add(string key, int change)
    {
        int amount = Read(key) + change;
        if (amount > 0) DataUtils.SetString(key, EncryptUtils.EncryptStringDefault($"{amount}"));
        else DataUtils.DeleteKey(key);
    }

    /// <summary>A damaged entry counts as 0.</summary>
    static int Read(string key)
    {
        if (!DataUtils.HasKey(key)) return 0;
        try
        {
            return Math.Max(0, int.Parse(EncryptUtils.DecryptStringDefault(DataUtils.GetString(key, "")), CultureInfo.InvariantCulture));
        }
        catch (Exception e) when (e is FormatException or OverflowException or CryptographicException)
        {
            DataUtils.DeleteKey(key);
            return 0;
        }
    }
}
