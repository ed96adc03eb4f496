namespace GamePlay;

/// <summary>One step of a lesson: what it waits for, what it holds and prepares, what it says and where it points.</summary>
public sealed class TutModel
{
    /// <summary>For reports.</summary>
    public string name = "";
    public ActiveByTrigger trigger;

    /// <summary>The level's own guests do not start coming.</summary>
    public StatusCare pauseCreateCus;
    public StatusCare pauseGame;

    /// <summary>Guests lose no patience.</summary>
    public StatusCare pauseCusTimer;
    public StatusCare pauseTopBarTime;

    /// <summary>True on the last step: the level's own guests start coming when the lesson ends.</summary>
    public StatusCare callCusOut;

    public bool showBgBlur = true;

    /// <summary>Without the reminder to tap, which otherwise comes with the hand.</summary>
    public bool hideTipInTut;

    /// <summary>Seconds until a next step that waits for <see cref="ActiveByTrigger.DelayTut"/>.</summary>
    public float delayTimeNextStep;
    public bool usingGenieWhenStart;
    public bool createOneCus, createOneSpecialCus;

    /// <summary>Which of the level's tutorial orders the new guest brings; -1: an ordinary guest.</summary>
    public int overrideCusOrderIndex = -1;
    public CusStartInfor cusInfor = new();
    public List<OverrideTimerData> listTimerOverride = [];
    public bool overridePlayerData, overrideReceptionData;
    public MainCharStartInfor mainCharInfor = new();
    public ReceptionStartInfor receptionInfor = new();
    public List<OverrideRoomData> roomOverrides = [];

    /// <summary>A tap anywhere goes on.</summary>
    public bool allowTapOutside;
    public BubbleTutData? bubbleData;

    /// <summary>Up to two.</summary>
    public List<FocusData> focusDatas = [];

    /// <summary>The player only looks on.</summary>
    public bool IsShow => !allowTapOutside && !focusDatas.Exists(static f => f.isShowImage);
    public bool WaitsForTap => trigger is ActiveByTrigger.OnClickFocus or ActiveByTrigger.OnClickBgOutSide;
}
