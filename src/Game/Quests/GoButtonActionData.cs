/// <summary>A named parameter of a "Go" button, such as "hotel_id".</summary>
public sealed class GoButtonActionData
{
    public string key = "";
    public string value = "";
}
