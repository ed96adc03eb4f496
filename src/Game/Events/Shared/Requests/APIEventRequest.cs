/// <summary>A request of a live event: its protocol, and its fields in the order they are sent.</summary>
public abstract class APIEventRequest<T> : APIBase<T> where T : APIResultBase, new()
{
    protected APIEventRequest(string protocol, params (string Name, object Value)[] fields)
    {
        this.protocol = protocol;
        foreach (var (name, value) in fields) AddField(name, value);
    }

    public override string protocol { get; }

    protected static (string, object) User => ("user_id", DataLoginUtils.SyncUserId);

    /// <summary>For background requests: a refusal or a lost connection changes nothing.</summary>
    public void Fetch(Action<T>? onSuccess = null) => Send(onSuccess, null);

    /// <param name="onError">No reply came. A refusal calls neither.</param>
    public void Send(Action<T>? onSuccess, Action? onError) => APIExtensions.SendPostAPI(this, reply =>
    {
        if (reply.IsSucessRequest()) onSuccess?.Invoke(reply);
    }, (_, _) => onError?.Invoke());
}
