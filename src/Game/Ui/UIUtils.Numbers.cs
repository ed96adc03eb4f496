using Lobbyhop.Host.Drawing;

/// <summary>Numbers that count on screen, and how amounts of rewards are written.</summary>
public static partial class UIUtils
{
    /// <summary>Counts on the label, with a text before the number. It goes on while a level is paused.</summary>
    public static Tween OnPlayCountAnimation(int countFrom, int countTo, float timeCount, Label txtCount, string strAdd = "",
        Action? callBack = null) =>
        Count(countFrom, countTo, timeCount, callBack, txtCount, number => strAdd + number);

    /// <summary>The same with the text behind the number.</summary>
    public static Tween OnPlayCountAnimationV2(int countFrom, int countTo, float timeCount, Label txtCount, string strAdd = "",
        Action? callBack = null) =>
        Count(countFrom, countTo, timeCount, callBack, txtCount, number => number + strAdd);

    static Tween Count(int from, int to, float seconds, Action? callBack, Label label, Func<int, string> write) =>
        label.Node.Count(from, to, seconds, number => label.Text = write(number)).Then(() => callBack?.Invoke());

    /// <summary>What stands before the amount of a reward: "x3" boosters, but "50" gems.</summary>
    public static string GetItemPrefix(RewardType type) => type switch
    {
        >= RewardType.SuperStaff and <= RewardType.InfiniteLives => "x",
        >= RewardType.MINI_GAME_RESET and <= RewardType.MINI_GAME_HINT => "x",
        RewardType.DoubleCandy => "x",
        _ => "",
    };
}
