/*
 * Shows one outfit at a time on a preview figure. Show loads a new figure only when the look
 * changes, then sets tint, name and bonus rows on each call, so callers can simply call it again
 * after a purchase.
 */
using Lobbyhop.Host.Drawing;

namespace Fashion;

/// <summary>An outfit on its wearer, with its name and bonuses.</summary>
public sealed class FashionView : Component
{
    public static readonly Color Locked = new(.5f, .5f, .5f);

    Person? preview;

    public Node previewRoot = null!;
    public Label txtOutfit = null!;

    /// <summary>The rows for speed, coins, work time and patience.</summary>
    public List<Node> bonusRows = [];
    public Node? noBonus;

    public void Show(FashionData outfit)
    {
        // Before the first call preview is null, which differs from the outfit's prefab name, so a
        // figure is loaded.
        if (preview?.Look != outfit.prefab_name)
        {
            preview?.Node.Destroy();
            preview = GamePlay.ResourceManager.Instance.LoadFashionPreview(outfit.prefab_name, previewRoot);
        }
        preview.Tint = outfit.CheckIsUnlockThisFashion() ? Color.White : Locked;
        txtOutfit.SetTextI18n(outfit.NameTerm);
        foreach (var (row, bonus) in bonusRows.Zip([outfit.MoveSpeed, outfit.LevelCoin, outfit.WorkTime, outfit.CusCheckinPatience]))
        {
            row.Active = bonus.Percent != 0;
            if (row.Active) row.GetBelow<Label>()!.Text = bonus.GetText();
        }
        noBonus?.Active = !bonusRows.Exists(static row => row.Active);
    }
}
