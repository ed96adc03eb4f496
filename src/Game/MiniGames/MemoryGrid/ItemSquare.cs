/*
 * One square of the grid, reused between levels: Setup resets it, and its two icons serve as light
 * and as marks.
 */
namespace MemoryGrid;

public sealed class ItemSquare : Component
{
    const float LightSeconds = .12f;

    public Node iconCorrect = null!, iconWrong = null!;

    /// <summary>Lit in this level.</summary>
    public bool isActive { get; private set; }

    public bool IsMarked => iconCorrect.Active || iconWrong.Active;

    /// <summary>A lit square begins with its light on.</summary>
    public void Setup(bool lit)
    {
        isActive = lit;
        iconWrong.Active = iconCorrect.Active = false;
        if (lit) Show(iconCorrect);
    }

    public void HideItem() => iconCorrect.Active = false;
    public void ShowItemCorrect() => Show(iconCorrect);
    public void ShowItemError() => Show(iconWrong);

    static void Show(Node mark)
    {
        // Starting from 0 makes the fade run again even if the mark was already visible.
        mark.Active = true;
        mark.Opacity = 0;
        mark.FadeTo(1, LightSeconds);
    }
}
