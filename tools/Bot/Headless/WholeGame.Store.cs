using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

public sealed partial class WholeGame
{
    public LocalStore Store => (LocalStore)Stage.Options.Store;

    /// <summary>
    /// Taps a button that sells for money and confirms the store's sheet. The reward box, if any, is still open afterwards.
    /// </summary>
    public void Buy(string button)
    {
        Tap(button);
        Tap("btnStoreBuy");
    }
}
