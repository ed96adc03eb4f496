/*
 * Names handed to the figure as plain text, so each must match its animation exactly; HandInfor
 * plays the two hand poses on separate tracks.
 */
namespace GamePlay;

/// <summary>What both staff members can play.</summary>
public static class MainCharAnim
{
    public const string Idle = "Idle";
    public const string Run = "Run";
    public const string Doing = "Job";
    public const string HandLeft = "Hand_left_middle";
    public const string HandRight = "Hand_right_middle";
    public const string HandFull = "Fail";
    public const string Win = "Win";
    public const string Lose = "Lose";
    public const string Talk = "Talk";
}
