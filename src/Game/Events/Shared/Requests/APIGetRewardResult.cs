using System.Globalization;

/// <summary>The ended rounds whose rank rewards the player has not claimed, in the server's order.</summary>
public sealed class APIGetRewardResult : APIResultBase
{
    public List<int> listEventReward { get; } = [];

    protected override void ReadData()
    {
        foreach (var element in dataJArray ?? [])
        {
            if (!int.TryParse(JsonUtils.TextOf(element), CultureInfo.InvariantCulture, out int id))
            {
                Log.Error($"'{element}' is no event id.");
                return;
            }
            listEventReward.Add(id);
        }
    }
}
