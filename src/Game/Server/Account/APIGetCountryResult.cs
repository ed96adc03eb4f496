/// <summary>Unlike other answers this one has no envelope.</summary>
public sealed class APIGetCountryResult : APIResultBase
{
    public string country { get; private set; } = "";
    public string countryCode { get; private set; } = "";
    public string city { get; private set; } = "";

    public override bool IsSucessRequest() => status == "success";

    protected override void ReadData() =>
        (country, countryCode, city) = (JsonUtils.TextOf(envelope["country"]), JsonUtils.TextOf(envelope["countryCode"]), JsonUtils.TextOf(envelope["city"]));
}
