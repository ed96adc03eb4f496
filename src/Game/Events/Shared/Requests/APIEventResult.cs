/// <summary>A reply with one round of an event. Only "{}" means that there is none: anything unreadable is no success.</summary>
public sealed class APIEventResult<T> : APIResultBase where T : EventRecord
{
    public T? eventData { get; private set; }

    public override bool IsSucessRequest() => base.IsSucessRequest() && (data == "{}" || eventData != null);

    protected override void ReadData()
    {
        if (dataResponse != null && JsonUtils.DeserializeObject<T>(data) is { IsReadable: true } record) eventData = record;
    }
}
