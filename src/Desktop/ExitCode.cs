/*
 * Exit codes by which whoever starts the game learns how it ended.
 */
namespace Lobbyhop.Desktop;

static class ExitCode
{
    public const int Fine = 0, WrongSetting = 2, NoWindow = 3, AlreadyRunning = 4, UnreadableSave = 5;
}
