using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The badge of a booster: red counts what the player owns, green offers to buy some.</summary>
static class OwnedBadge
{
    public static void ShowOwned(this Label number, int owned, int most = int.MaxValue)
    {
        number.Text = owned <= 0 ? "+" : owned > most ? $"{most}+" : $"{owned}";
        number.Node.Parent!.Get<Image>()!.Picture = owned > 0 ? "badge" : "round_green";
    }
}
