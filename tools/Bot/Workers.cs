/*
 * Hands tasks to child processes, one for each processor, and exchanges JSON with them, a line
 * each way, over their standard input and output. A child loops in Work; Play lends an idle worker
 * to one task and takes it back after the answer. Dispose closes the inputs, which ends those
 * loops.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Lobbyhop.Bot;

/// <summary>Plays many levels at a time, in processes of this program: a game has the process that it runs in for itself.</summary>
sealed class Workers : IDisposable
{
    public const string Command = "work";

    readonly ConcurrentBag<Process> idle = [];
    readonly int count = Environment.ProcessorCount;

    public Workers()
    {
        for (int i = 0; i < count; i++) idle.Add(Start());
    }

    static Process Start()
    {
        string program = Environment.ProcessPath!;
        // Under the dotnet host the process path is dotnet itself, which needs the assembly as its
        // first argument.
        List<string> arguments = Path.GetFileNameWithoutExtension(program) == "dotnet"
            ? [typeof(Workers).Assembly.Location, Command]
            : [Command];
        return Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
    }

    /// <summary>
    /// No more tasks run at once than there are workers, and the results keep the order of the
    /// tasks.
    /// </summary>
    public List<LevelRun> Play(IEnumerable<LevelTask> tasks) =>
        [.. tasks.AsParallel().AsOrdered().WithDegreeOfParallelism(count).WithMergeOptions(ParallelMergeOptions.FullyBuffered)
            .Select(Play)];

    LevelRun Play(LevelTask task)
    {
        if (!idle.TryTake(out var worker)) throw new InvalidOperationException("More tasks than workers.");
        worker.StandardInput.WriteLine(JsonUtils.SerializeObject(task));
        string answer = worker.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException($"Level {task.Level} with seed {task.Seed} ended its worker.");
        idle.Add(worker);
        return JsonUtils.DeserializeObject<LevelRun>(answer)!;
    }

    /// <summary>Answers a line for each line, until there are no more.</summary>
    public static void Work()
    {
        // Taken before the output is silenced, since any other line on this stream would be read
        // as an answer.
        var answers = Console.Out;
        // What the game logs is of no interest here.
        Console.SetOut(TextWriter.Null);
        while (Console.ReadLine() is { } line)
        {
            answers.WriteLine(JsonUtils.SerializeObject(LevelRun.Play(JsonUtils.DeserializeObject<LevelTask>(line)!)));
            answers.Flush();
        }
    }

    public void Dispose()
    {
        // All inputs are closed before the first wait, so the workers end side by side.
        foreach (var worker in idle) worker.StandardInput.Close();
        foreach (var worker in idle)
        {
            worker.WaitForExit();
            if (worker.ExitCode != 0) Log.Error("A worker has logged errors.");
        }
    }
}
