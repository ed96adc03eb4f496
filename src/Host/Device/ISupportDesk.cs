namespace Lobbyhop.Host.Device;

/// <summary>The service that answers players' questions. Its failures stay inside it.</summary>
public interface ISupportDesk
{
    /// <summary>Call once, before anything is shown.</summary>
    void Install(SupportDeskAccount account, SupportDeskOptions options);

    /// <param name="language">Like "de".</param>
    void ShowFaq(string language, FaqOptions options);
}
