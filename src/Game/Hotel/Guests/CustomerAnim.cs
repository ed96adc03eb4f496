/*
 * Holds the animation names that CustomerController passes to SetAnimation.
 */
namespace GamePlay;

/// <summary>What guests can play.</summary>
public static class CustomerAnim
{
    public const string Idle = "Idle";
    public const string Walk = "Walk";
    public const string Wait = "Wait";
    /// <summary>
    /// The string differs from the constant's name, and it is the string that gets played.
    /// </summary>
    public const string Sad = "Boil";
    public const string Angry = "Angry";
    public const string Happy = "Happy";
    public const string FaceSmile = "Face_smile";
    public const string Talk = "Talk";
}
