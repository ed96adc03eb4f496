namespace Lobbyhop.Host.Network;

/// <summary>A request on its way. Disposing it ends it without any callback.</summary>
public sealed class HttpCall : IDisposable
{
    readonly CancellationTokenSource cancel = new();
    readonly Mailbox mailbox;
    readonly Action<HttpReply> done;
    readonly Action<float>? progress;
    float fraction;
    int reportUnderWay;

    internal HttpCall(Mailbox mailbox, Action<HttpReply> done, Action<float>? progress)
    {
        this.mailbox = mailbox;
        this.done = done;
        this.progress = progress;
    }

    public bool IsRunning { get; private set; } = true;
    internal CancellationToken Cancelled => cancel.Token;

    public void Dispose()
    {
        IsRunning = false;
        cancel.Cancel();
    }

    /// <summary>Reports progress at most once a frame.</summary>
    internal void Report(float received)
    {
        fraction = received;
        if (progress == null || Interlocked.Exchange(ref reportUnderWay, 1) == 1) return;
        mailbox.Post(() =>
        {
            reportUnderWay = 0;
            if (IsRunning) progress(fraction);
        });
    }

    /// <summary>Moves a downloaded file into place on the game's thread, so that it never changes while the game reads it.</summary>
    internal void End(HttpReply reply, PartFile? file) => mailbox.Post(() =>
    {
        if (!IsRunning || !reply.IsSuccess) file?.Discard();
        else if (file?.Finish() is { } fault) reply = HttpReply.None(fault, diskRefused: true);
        if (!IsRunning) return;
        IsRunning = false;
        done(reply);
    });
}
