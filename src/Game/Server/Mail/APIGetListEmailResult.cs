/// <summary>
/// Holds the mails of a reply, without null entries; without an array it stays empty.
/// </summary>
public sealed class APIGetListEmailResult : APIResultBase
{
    public List<EmailData> datas { get; private set; } = [];

    protected override void ReadData()
    {
        if (dataJArray != null) datas = [.. JsonUtils.DeserializeObject<List<EmailData?>>(data)!.OfType<EmailData>()];
    }
}
