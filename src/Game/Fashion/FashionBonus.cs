/// <summary>One of an outfit's four bonuses.</summary>
/// <param name="Name">As in its terms.</param>
/// <param name="Hotels">Empty: all hotels. [3, 5]: only those. [-2]: all but hotel 2.</param>
public readonly record struct FashionBonus(string Name, float Percent, List<int> Hotels)
{
    public float In(int hotelId) =>
        Hotels is [] || Hotels.Contains(hotelId) || (Hotels[0] < 0 && !Hotels.Contains(-hotelId)) ? Percent : 0;

    /// <summary>Like "+5% coins in Coral Bay".</summary>
    public string GetText()
    {
        string scope = Hotels switch { [] => "ALL_HOTEL_", [<= 0, ..] => "EXCLUDE_", _ => "" };
        return I18nExtension.GetTextI18n("Fashion/" + scope + Name, new Dictionary<string, string>
        {
            ["LIST_HOTEL"] = string.Join(", ", Hotels.Select(static hotel => GameUtils.GetHotelName(Math.Abs(hotel)))),
            ["VALUE"] = Percent > 0 ? $"+{Percent}" : $"{Percent}",
        });
    }
}
