/// <summary>Sends requests to the game server. Nothing is shown to the player and nothing is tried again.</summary>
public static class APIExtensions
{
    const string NoAnswer = "unknown";

    /// <summary>One of the two is called later. An answer that refuses is a success here; ask its IsSucessRequest.</summary>
    public static void SendPostAPI<T>(APIBase<T> request, Action<T>? onSuccess, Action<long, string>? onFailed)
        where T : APIResultBase, new()
    {
        if (InternetManager.Instance.Offline)
        {
            Stage.Current.Mailbox.Post(() => onFailed?.Invoke(0, NoAnswer));
            return;
        }
        string address = request.protocol == "" ? APIConstants.API_URL : $"{APIConstants.API_URL}/{request.protocol}";
        var onClaimEnded = OpenClaims.Track(request);
        Stage.Current.Http.Post(address, request.Fields, reply =>
        {
            if (!reply.IsSuccess || IsForSomebodyElse(request.Fields))
            {
                if (reply.Status == 0) InternetManager.Instance.ReportNoAnswer();
                onClaimEnded?.Invoke(null);
                onFailed?.Invoke(reply.Status, reply.Status == 0 ? NoAnswer : reply.Message);
                return;
            }
            var result = new T();
            result.Parse(reply.Text);
            onClaimEnded?.Invoke(result);
            onSuccess?.Invoke(result);
        });
    }

    /// <summary>The account has changed since the request, so what the reply brings is not for the saved game that is here now.</summary>
    static bool IsForSomebodyElse(IReadOnlyDictionary<string, string> fields) =>
        fields.TryGetValue("user_id", out string? player) && player != $"{DataLoginUtils.SyncUserId}";
}
