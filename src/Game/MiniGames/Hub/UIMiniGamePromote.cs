/*
 * Presents the game that MiniGamePromote chose last, with one cell for each configured reward. The
 * choice must be made before the popup opens, since OnShow reads it for the picture and Play reads
 * it again to start the game.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Layouts;

/// <summary>Offers one free level of a mini-game, and shows its prize.</summary>
public sealed class UIMiniGamePromote : UIPopup
{
    public Button btnPlay = null!;
    public Image imgGame = null!;
    public RewardItem rewardItem = null!;

    /// <summary>By game id, from 1.</summary>
    [Names("picture")]
    public List<string> spriteGames = [];

    public override void OnShow()
    {
        base.OnShow();
        foreach (var reward in TableManager.Instance.tableGlobal.rewardMiniGamePromote)
        {
            var cell = rewardItem.Node.Copy();
            cell.Active = true;
            cell.Get<RewardItem>()!.SetData(reward);
        }
        // Ids count from 1 and the list from 0, so game 3 takes entry 2. An id outside the list
        // takes the first picture, so the list must not be empty.
        if (MiniGamePromote.gameReadyToPlayModel is { } game)
            imgGame.Picture = spriteGames.ElementAtOrDefault(game.game_id - 1) ?? spriteGames[0];
    }

    protected override void InitEvents() => btnPlay.AddListener(OnClickBtnPlay);

    void OnClickBtnPlay()
    {
        // Promote mode is on before InitGame runs, so code called from there already sees it.
        MiniGamePromote.SetPromoteMode();
        if (MiniGamePromote.gameReadyToPlayModel is { } game) MiniGameController.Instance.InitGame(game, playPromote: true);
        OnHideAnimation();
    }
}
