/*
 * Picks one of the bot's commands by the first argument and turns its outcome into the exit code.
 * The words after the command go into a CommandLine, together with the option names listed for it,
 * and a small function below fills in the defaults. The exit code is 0 only when the command
 * returns true and LoggedErrors has nothing left. An ArgumentException from the choice or from a
 * command prints its message with the help and gives 1.
 */
using Lobbyhop.Bot;

const string Help = """
    Plays the game without a window and tells how it went. It ends with 1 on a failure or a logged error.

      tour [NAME ...] --pictures FOLDER --language de               features from the map and back; without a name all
      window                                                        four features in a real window, by mouse (X11, xdotool)
      storm --seeds 1-20 --steps 2000 --pictures FOLDER             random taps, with restarts, kills, outages and days away
      levels --hotel 1 --from 1 --to 40 --runs 20 --reaction 0.8    a line a level
      career --until-hotel 2 --reaction 0.8 --seed 1                from the first start on, as a newcomer;
                                                                    --until-level 7 stops there,
                                                                    --date 2026-03-02T09:00 is the first start,
                                                                    --pictures FOLDER keeps what it sees between the levels,
                                                                    --data FOLDER keeps what it has reached
    """;

LoggedErrors.Listen();
try
{
    // "window" and the worker command match only when they stand alone; with another word behind
    // them they fall through to the error, as does an empty command line.
    bool passed = args switch
    {
        ["tour", .. var rest] => Tours(new(rest, "pictures", "language")),
        ["storm", .. var rest] => Storms(new(rest, "seeds", "steps", "pictures")),
        ["levels", .. var rest] => Levels(new(rest, "hotel", "from", "to", "runs", "reaction")),
        ["career", .. var rest] => Career(new(rest, "until-hotel", "until-level", "reaction", "seed", "date", "pictures", "data")),
        ["window"] => WindowRun.Play(),
        [Workers.Command] => Work(),
        _ => throw new ArgumentException("What should the bot do?"),
    };
    return passed && LoggedErrors.Take() is [] ? 0 : 1;
}
catch (ArgumentException e)
{
    Console.Error.WriteLine($"{e.Message}\n\n{Help}");
    return 1;
}

static bool Tours(CommandLine line) => TourCommand.Run(line.Words, line.Text("language") ?? "en", line.Text("pictures"));

static bool Storms(CommandLine line) =>
    StormCommand.Run(line.Text("seeds") ?? "1-20", line.Value<int>("steps") ?? 2000, line.Text("pictures"));

static bool Levels(CommandLine line)
{
    new LevelTable(line.Value<int>("hotel") ?? 1, Reaction(line))
        .Print(line.Value<int>("from") ?? 1, line.Value<int>("to"), line.Value<int>("runs") ?? 20);
    // A table has no verdict of its own, so this run fails only by an exception or a logged error.
    return true;
}

static bool Career(CommandLine line)
{
    var start = new Start { Seed = line.Value<int>("seed") ?? 1, DataFolder = line.Text("data") };
    if (line.Value<DateTime>("date") is { } date) start = start with { Date = date };
    // Disposed before the exit code is worked out, so errors logged while it closes still count.
    using var career = new CareerRun(start, Reaction(line), line.Text("pictures"));
    return career.Play(line.Value<int>("until-hotel") ?? 2, line.Value<int>("until-level"));
}

static bool Work()
{
    Workers.Work();
    return true;
}

static float Reaction(CommandLine line) => line.Value<float>("reaction") ?? .8f;
