using Newtonsoft.Json;

public sealed class APIPushDataResult : APIResultBase
{
    /// <summary>1: another device has pushed since; <see cref="allDatas"/> is what it sent.</summary>
    [JsonProperty("show_choice_popup")] public int showChoicePopup;
    [JsonProperty("need_relogin")] public int needReLogin;
    [JsonProperty("all_data")] public string allDatas = "";
    [JsonProperty("last_time_sync")] public string lastTimeSync = "";

    protected override void ReadData()
    {
        if (dataResponse != null) JsonUtils.Fill(this, dataResponse);
    }
}
