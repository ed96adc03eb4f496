namespace Lobbyhop.LocalServices;

/// <summary>The server's half of a feature: a group of protocols below /api. <see cref="Services"/> lists them all.</summary>
interface IGameService
{
    void MapProtocols(GameApi api);
}
