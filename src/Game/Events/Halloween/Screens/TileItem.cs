/*
 * Draws one tile as a cover and a face, one of them squeezed flat while the other shows. Init can
 * be called again, as the page reuses its tiles from stage to stage. A tap runs CandyStage.Flip,
 * then blocks touch while the cover closes, the face opens and a copy of the icon rises. Announce
 * ends this by lifting the block and sending the news of the reward that Flip held back.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventHalloween;

/// <summary>One tile of the board. A flip is saved at the tap; only the pictures and the change events wait.</summary>
public sealed class TileItem : Component
{
    const float BeforeTurn = .6f, HalfTurn = .25f, RiseSeconds = .5f, FlipSeconds = 2;
    /// <summary>
    /// Zero width at full height is a tile seen from its edge, the middle of a turn.
    /// </summary>
    static readonly Vector2 edgeOn = new(0, 1), rise = new(0, 90);

    public Button btnTile = null!;
    public Image imgHideReward = null!, imgRising = null!;
    public Node imgLock = null!;
    public RewardItem face = null!;

    HalloweenController board = null!;
    CandyStage stage;
    int tileIndex;

    public int tileId { get; private set; }

    protected override void OnStart() => btnTile.AddListener(OnClickBtnTile);

    /// <param name="index">Its place on the board, from 0.</param>
    public void Init(HalloweenController board, CandyStage stage, int tileId, int index)
    {
        this.board = board;
        this.stage = stage;
        this.tileId = tileId;
        tileIndex = index;
        bool isShown = stage.IsStageUnlocked && stage.IsFlipped(tileId);
        // The place on the board picks the cover, not the tile id: index 0 is a bat, index 1 a
        // ghost.
        imgHideReward.Picture = (index % 2 == 0 ? "tile_bat" : "tile_ghost") + (stage.IsStageUnlocked ? "" : "_locked");
        imgHideReward.Node.Scale = isShown ? edgeOn : Vector2.One;
        imgLock.Active = !stage.IsStageUnlocked;
        face.SetData(stage.RewardOf(tileId));
        face.Node.Scale = isShown ? Vector2.One : edgeOn;
    }

    void OnClickBtnTile()
    {
        // Locked and turned tiles leave here, so a false from Flip below means too few candies.
        if (!stage.IsStageUnlocked || stage.IsFlipped(tileId)) return;
        if (!stage.Flip(tileId))
        {
            board.ShowPopupNotEnoughCandy();
            return;
        }
        board.ShowPreventTouch();
        board.ShowCandySubtractFx(Node.WorldPosition);
        board.CheckShowBtnPlay();
        Node.Sequence().Wait(BeforeTurn)
            .Append(imgHideReward.Node.ScaleTo(edgeOn, HalfTurn).Eased(Ease.InSine))
            .Append(face.Node.ScaleTo(1, HalfTurn))
            .Then(Rise);
        // The turn ends after .6 + .25 + .25 = 1.1 seconds and the rise at 1.6, so the
        // announcement at 2 follows both.
        Node.After(FlipSeconds, Announce);
        GameAnalytics.TrackEvent("ClaimTileHalloween",
            new() { ["stageIdx"] = stage.Index, ["tileIndex"] = tileIndex, ["tileId"] = tileId });
    }

    void Rise()
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Gift);
        var copy = imgRising.Node.Copy(board.Node);
        copy.Active = true;
        copy.Get<Image>()!.Sprite = face.imgIcon.Sprite;
        copy.WorldPosition = face.imgIcon.Node.WorldPosition;
        copy.Sequence().Append(copy.MoveAtTo(copy.At + rise, RiseSeconds)).Join(copy.ScaleTo(1.5f, RiseSeconds)).Then(copy.Destroy);
    }

    void Announce()
    {
        board.HidePreventTouch();
        board.tilesPage.ShowNotice();
        // A pumpkin makes the left bubble count again and perhaps complete the stage; other
        // rewards were granted silently, so their balances are announced now.
        if (face.rewardType == RewardType.Pumpkin) EventManager.Fire(new PumpkinChangeEvent());
        else UIGameReward.AnnounceBalances();
    }
}
