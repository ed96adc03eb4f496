/*
 * One step of a StateFlow: whatever shows animStart goes on to animTo.
 */
namespace GamePlay;

public sealed class FlowData
{
    public string animStart = "";
    public string animTo = "";
}
