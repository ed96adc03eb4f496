using System.Globalization;
using Lobbyhop.Bot;

const string Help = """
    Plays the game without a window and tells how it went.

      levels --hotel 1 --from 1 --to 40 --runs 20 --reaction 0.8    a line a level
      career --until-hotel 2 --reaction 0.8                         from the first start on, as a newcomer;
                                                                    --until-level 7 stops there,
                                                                    --pictures FOLDER keeps what it sees between the levels,
                                                                    --data FOLDER keeps what it has reached
    """;

var options = args.Skip(1).Chunk(2).Where(p => p.Length == 2).ToDictionary(p => p[0].TrimStart('-'), p => p[1]);
switch (args.FirstOrDefault())
{
    case "levels":
        new LevelTable(Number("hotel", 1), Reaction()).Print(Number("from", 1), Number("to", 40), Number("runs", 20));
        return 0;
    case "career":
        return new CareerRun(Reaction(), Number("seed", 1), options.GetValueOrDefault("pictures"), options.GetValueOrDefault("data"))
            .Play(Number("until-hotel", 2), Number("until-level", 1)) ? 0 : 1;
    case Workers.Command:
        Workers.Work();
        return 0;
    default:
        Console.WriteLine(Help);
        return 1;
}

int Number(string name, int otherwise) => options.TryGetValue(name, out var text) ? int.Parse(text) : otherwise;
float Reaction() => float.Parse(options.GetValueOrDefault("reaction", "0.8"), CultureInfo.InvariantCulture);
