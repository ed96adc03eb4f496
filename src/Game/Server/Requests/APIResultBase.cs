using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>An answer of the game server. One that cannot be read is no success.</summary>
public class APIResultBase
{
    public string status { get; private set; } = "";
    public string msg { get; private set; } = "";

    /// <summary>As text, whatever it is.</summary>
    public string data { get; private set; } = "";
    public JObject? dataResponse { get; private set; }
    public JArray? dataJArray { get; private set; }
    public Dictionary<string, string>? msg_params_dict { get; private set; }

    /// <summary>The whole answer.</summary>
    protected JObject envelope { get; private set; } = [];

    public virtual bool IsSucessRequest() => status == "0";

    public void Parse(string json)
    {
        try
        {
            envelope = JsonUtils.DeserializeObject<JObject>(json) ?? [];
            data = JsonUtils.TextOf(envelope["data"]);
            dataResponse = envelope["data"] as JObject;
            dataJArray = envelope["data"] as JArray;
            msg = JsonUtils.TextOf(envelope["msg"]);
            ReadData();
            status = JsonUtils.TextOf(envelope["status"]);
            string parameters = JsonUtils.TextOf(envelope["msg_params"]);
            if (parameters.StartsWith('{')) msg_params_dict = JsonUtils.DeserializeObject<Dictionary<string, string>>(parameters);
        }
        catch (Exception e) when (e is JsonException or ArgumentException or FormatException or OverflowException)
        {
            Log.Error(e, "APIResultBase Parse");
        }
    }

    /// <summary>What a kind of answer reads out of <see cref="dataResponse"/> or <see cref="dataJArray"/>.</summary>
    protected virtual void ReadData() { }
}
