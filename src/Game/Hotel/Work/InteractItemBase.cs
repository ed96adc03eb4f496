namespace GamePlay;

/// <summary>A thing of the hotel that can be tapped.</summary>
public abstract class InteractItemBase : Component
{
    bool isInitEvent;

    public ItemStatus status = ItemStatus.None;

    /// <summary>The queue of the guests it serves.</summary>
    public string nameCodeManagerCus = "";
    public TouchArea? touchArea;

    protected override void OnEnable()
    {
        if (!isInitEvent && touchArea != null)
        {
            isInitEvent = true;
            touchArea.actionMouseDown += OnTouchButton;
        }
        this.Listen(GamePlayManager.onGamePause, OnPauseGame);
        this.Listen(GamePlayManager.onUnPause, OnUnPause);
        this.Listen(GamePlayManager.onResetLevel, OnResetLevel);
    }

    protected virtual void OnPauseGame() { }
    protected virtual void OnUnPause() { }
    protected virtual void OnResetLevel() { }

    /// <summary>A tap, from the player or from a tutorial.</summary>
    public virtual void OnTouchButton() { }

    public void ChangeStatus(ItemStatus value) => status = value;
}
