using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>What a service does with one client's socket. The calls come from the server's threads.</summary>
interface ISocketListener
{
    /// <param name="argument">Null if the event has none.</param>
    void OnEvent(string name, JToken? argument);

    /// <summary>Once a second.</summary>
    void OnTick();

    void OnClosed();
}
