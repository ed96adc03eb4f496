/*
 * Fills the product places one by one: DoWorking starts the timer, HandleFinish fills a place and
 * calls DoWorking again, until the places are full. The chain begins at level start for an
 * unlocked machine with activeWhenStart, or whenever DoWorking is called. The isWorking flag keeps
 * a second timer from starting beside the first.
 */
namespace GamePlay;

/// <summary>A machine that makes products by itself until its places are full.</summary>
public sealed class CreateOtherItemWhenChangeState : Component
{
    /// <summary>Begins with the level, once it is unlocked.</summary>
    public bool activeWhenStart;

    /// <summary>Whose children are the places; by itself, this node.</summary>
    public Node? target;
    public ShowFoodTimer timer = null!;
    public StateFlow? stateFlow;
    public ResourceFile resourceFile = null!;

    bool isWorking;
    int quantity;

    ProductSlots Slots => new(target ?? Node);

    protected override void OnEnable()
    {
        resourceFile ??= Get<ResourceFile>()!;
        timer ??= Get<ShowFoodTimer>()!;
        stateFlow ??= Get<StateFlow>();
        // Without an upgrade entry the machine works with a quantity of one.
        quantity = UpgradeGameplayManager.GetUpgradeConfig(resourceFile.upgradeByConfigName)?.quantity ?? 1;
        this.Listen(GamePlayManager.onStartLevel, SetUpWhenStart);
        this.Listen(GamePlayManager.onUsingGenie, OnUsingGenie);
    }

    protected override void OnDisable() => isWorking = false;

    void SetUpWhenStart()
    {
        isWorking = false;
        if (activeWhenStart && resourceFile.isUnlock) DoWorking();
    }

    public void DoWorking()
    {
        // A full machine stops here, and takes up work again only through another call.
        if (isWorking || Slots.IsFull(quantity)) return;
        isWorking = true;
        float time = timer.GetTimePlay(CharType.MainChar);
        stateFlow?.GoOn(time);
        if (time <= 0) timer.PlayAnimFastCook();
        timer.Play(time, HandleFinish);
    }

    void HandleFinish()
    {
        Slots.FillOne(quantity);
        stateFlow?.GoOn();
        // Must be cleared before DoWorking, which would otherwise return at once and end the chain
        // after one product.
        isWorking = false;
        AudioManager.Instance.PlayAudio(AudioConstant.Cook_Done);
        DoWorking();
    }

    void OnUsingGenie() => Slots.FillAll(quantity);
}
