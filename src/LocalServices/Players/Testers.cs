namespace Lobbyhop.LocalServices;

/// <summary>Answers whether a device may use the developer panel.</summary>
sealed class Testers(LocalServerOptions options) : IGameService
{
    public void MapProtocols(GameApi api) => api.Map("utc", _ => Reply.Ok(new { t = options.Tester ? 1 : 0 }));
}
