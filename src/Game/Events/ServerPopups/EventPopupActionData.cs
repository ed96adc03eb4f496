/// <summary>A setting of a button in a server popup, as its layout gives it.</summary>
public sealed class EventPopupActionData
{
    public string key = "", value = "";
}
