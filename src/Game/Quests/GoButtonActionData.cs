public sealed class GoButtonActionData
{
    public string key = "";
    public string value = "";
}
