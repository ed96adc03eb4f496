public sealed class APITesterDeviceResult : APIResultBase
{
    /// <summary>1 for a test device.</summary>
    public int t { get; private set; }

    protected override void ReadData() => t = int.TryParse(JsonUtils.TextOf(dataResponse?["t"]), out int value) ? value : 0;
}
