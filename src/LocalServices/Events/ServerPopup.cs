using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>A row of popups.json. Each round of its schedule is a popup with an id of its own: the first id plus the round's.</summary>
/// <param name="Record">Sent to the game as it is, with the id and the conditions added.</param>
/// <param name="Conditions">Sent with the end of the round added.</param>
/// <param name="Gift">Null if it has none.</param>
sealed record ServerPopup(int FirstId, Schedule Schedule, JObject Record, JObject Conditions, PopupGift? Gift)
{
    public int IdOf(Round round) => FirstId + round.Id;

    public JObject Describe(Round round)
    {
        var conditions = new JObject(Conditions) { ["count_down"] = round.To.ToWire(), ["time_show_to"] = round.To.ToWire() };
        return new(Record) { ["id"] = IdOf(round), ["show_condition"] = Json.Text(conditions) };
    }
}
