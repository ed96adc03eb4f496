/// <summary>Unlike other answers this one has no envelope.</summary>
public sealed class APIGetCountryResult : APIResultBase
{
    public string country { get; private set; } = "";
    public string countryCode { get; private set; } = "";
    public string city { get; private set; } = "";

    /// <summary>
    /// Replaces the inherited check: only this exact, lower-case word counts as success.
    /// </summary>
    public override bool IsSucessRequest() => status == "success";

    protected override void ReadData()
    {
        // The fields sit at the top level of the answer, so they are read from envelope and not
        // from dataResponse.
        country = JsonUtils.TextOf(envelope["country"]);
        countryCode = JsonUtils.TextOf(envelope["countryCode"]);
        city = JsonUtils.TextOf(envelope["city"]);
    }
}
