/*
 * Compares one property of two levels of an item, in texts and in two bars measured against the
 * highest level. The detail panel first asks Matters whether the property is worth showing, and
 * calls Init only if it is. Both read the number through Value, so the choice and the display
 * agree.
 */
using System.Globalization;
using Lobbyhop.Host.Drawing;

/// <summary>One value of an item, as it is and as it will be.</summary>
public sealed class UpgradePropertyItem : Component
{
    public Upgrade_Property property;
    public Label txtCurrent = null!, txtNext = null!, txtFull = null!;

    /// <summary>Between the two values.</summary>
    public Node arrow = null!;
    public Image progressAmount = null!, nextProgressAmount = null!;

    /// <summary>What the next level changes; of an item without one, all it has.</summary>
    public static bool Matters(Upgrade_Property property, UpgradeData current, UpgradeData next) =>
        current == next ? Value(property, current) > 0 : Value(property, current) != Value(property, next);

    public void Init(UpgradeData current, UpgradeData next, UpgradeData max)
    {
        // When there is no next level, progress passes the same row twice, and that identity
        // selects the single full text below.
        float now = Value(property, current), then = Value(property, next), best = Value(property, max);
        (txtCurrent.Text, txtNext.Text, txtFull.Text) = (Write(now), Write(then), Write(best));
        // Work that takes half the time fills the bar twice as far.
        bool lessIsMore = property == Upgrade_Property.Production_Time;
        // With 10 seconds now, 8 next and 5 at best, the bars stand at 5 / 10 = 0.5 and 5 / 8 =
        // 0.625. A price of 20 with a best of 50 gives 20 / 50 = 0.4.
        progressAmount.Fill = lessIsMore ? best / now : now / best;
        nextProgressAmount.Fill = lessIsMore ? best / then : then / best;
        txtCurrent.Node.Active = txtNext.Node.Active = arrow.Active = current != next;
        txtFull.Node.Active = current == next;
    }

    string Write(float value)
    {
        // The invariant culture writes a point on every device, so there is one known sign to
        // replace with the language's own.
        string number = value.ToString(CultureInfo.InvariantCulture).Replace(".", I18nExtension.GetTextI18n("decimal_point"));
        return property switch
        {
            Upgrade_Property.Production_Time => I18nExtension.GetTextI18n("Upgrade/seconds", "NUM", number),
            Upgrade_Property.Bonus_Patience => I18nExtension.GetTextI18n("Upgrade/seconds", "NUM", "+" + number),
            Upgrade_Property.Quantity => "×" + number,
            _ => number,
        };
    }

    /// <summary>
    /// Any property not named here reads the quantity.
    /// </summary>
    static float Value(Upgrade_Property property, UpgradeData row) => property switch
    {
        Upgrade_Property.Production_Time => row.productionTime,
        Upgrade_Property.Food_Price => row.foodPrice,
        Upgrade_Property.Bonus_Patience => row.bonusPatience,
        Upgrade_Property.Checkin_Cost => row.checkinPrice,
        Upgrade_Property.Checkout_Cost => row.checkoutPrice,
        _ => row.quantity,
    };
}
