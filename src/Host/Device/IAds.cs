namespace Lobbyhop.Host.Device;

/// <summary>Videos that players may watch for a reward.</summary>
public interface IAds
{
    bool HasVideo { get; }

    /// <param name="finished">Whether it was watched to the end. Never called inside this call.</param>
    void ShowVideo(Action<bool> finished);
}
