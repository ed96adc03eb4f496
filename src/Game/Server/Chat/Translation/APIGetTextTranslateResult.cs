/// <summary>
/// Takes the translated text from the reply, leaving it to JsonUtils.TextOf to handle a missing
/// one.
/// </summary>
public sealed class APIGetTextTranslateResult : APIResultBase
{
    public string text { get; private set; } = "";

    protected override void ReadData() => text = JsonUtils.TextOf(dataResponse?["text"]);
}
