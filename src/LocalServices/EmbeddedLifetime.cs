using Microsoft.Extensions.Hosting;

namespace Lobbyhop.LocalServices;

/// <summary>
/// Replaces the web host's default lifetime, which catches Ctrl+C and SIGTERM and would keep the program around it alive.
/// </summary>
sealed class EmbeddedLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
