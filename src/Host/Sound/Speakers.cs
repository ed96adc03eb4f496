using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Sound;

/// <summary>Where mixed sound goes.</summary>
public interface ISpeaker { }

public sealed class SilentSpeaker : ISpeaker { }

/// <summary>Named clips, one source each.</summary>
public sealed class Speakers(ISpeaker speaker, Content content) : IDisposable
{
    public void Dispose() { _ = speaker; _ = content; }
}
