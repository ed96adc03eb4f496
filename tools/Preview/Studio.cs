/*
 * Each drawing method puts its subject on the stage, lets time pass in fixed steps of a sixtieth
 * of a second, and saves the picture under the name in the request. Layouts, scenes and effects
 * share Play, which also does the tap, and Save; a person goes to a filmstrip instead. Scene loads
 * are waited for before the requested time starts to count.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Window;

namespace Lobbyhop.Preview;

/// <summary>Puts things on the stage, lets time pass and takes the picture.</summary>
sealed class Studio(Stage stage, Request request)
{
    const int Rate = 60;

    /// <summary>Until a level has told its goal and the screen is free.</summary>
    const float GoalSeconds = 6;

    public string DrawLayout()
    {
        if (request.Level is { } level)
        {
            // The level runs for 360 frames before the layout is made, so these seconds come on
            // top of those of --at.
            StartLevel(level);
            PassTime(GoalSeconds);
        }
        var canvas = new Node("canvas",
            stage.Lasting)
        { Layer = Layer.UILayer, SizeDelta = new(View.Width, View.Height), Scale = new(View.CanvasScale) };
        stage.Layouts.Make(request.Word(1), request.Parameters).Parent = canvas;
        Play(request.Seconds);
        return Save(request.Word(2));
    }

    public string DrawScene()
    {
        if (request.Level is { } level) StartLevel(level);
        Wait(stage.Scenes.Load(request.Word(1)));
        Play(request.Seconds);
        return Save(request.Word(2));
    }

    /// <summary>A level that nobody plays.</summary>
    void StartLevel(int level)
    {
        // The hotel is set before the level data are parsed, and the level is handed over before
        // the gameplay scene loads.
        HotelDataManager.SetUnlockHotel1();
        GamePlayManager.currentHotel = request.Hotel;
        GamePlayDataManager.Instance.GetGeneralData();
        GamePlayDataManager.Instance.ParseLevelData();
        stage.Layouts.Make("Level/World", stage.Lasting);
        APIManager.LoadToGameplay(level);
        Wait(stage.Scenes.Load(SCENE_NAME.GAMEPLAY));
    }

    /// <summary>
    /// The filmstrip goes by neither Play nor Save, so --at, --tap and --size have no effect here.
    /// </summary>
    public string DrawPerson()
    {
        var (look, animation) = (request.Word(1), request.Word(2));
        // Only the part before the first "+" is checked: "Run+Hand_left_middle" passes if the look
        // has "Run".
        if (!stage.Wardrobe.AnimationsOf(look).Contains(animation.Split('+')[0]))
            throw new ArgumentException($"{look} has no animation '{animation}', but {string.Join(", ", stage.Wardrobe.AnimationsOf(look))}.");
        stage.SaveFilmstrip(request.Word(3), [$"{look}:{animation}"]);
        return Path.GetFullPath(request.Word(3));
    }

    public string DrawEffect()
    {
        var wall = new Node("wall", stage.Lasting) { Size = View.Size };
        wall.Add(new Image { Picture = "start_back" });
        var guest = new Node("guest", stage.Lasting) { At = new(0, -4) };
        guest.Add(new Person { Look = "guest_lady", Animation = "Idle" });
        Effects.Show(request.Word(1), guest);
        Play(request.Seconds);
        return Save(request.Word(2));
    }

    void Play(float seconds)
    {
        PassTime(seconds);
        // Without exactly two values there is no tap and time passes once. With them it passes
        // twice: --at 0.5 gives 30 frames before the tap and 30 after.
        if (request.Tap is not [var x, var y]) return;
        // The tap is given in pixels of the saved picture, so its size is needed to find the place
        // in the view.
        var place = Letterbox.In(request.Width, request.Height).ToView(int.Parse(x), int.Parse(y));
        stage.Pointers.Down(place);
        stage.Pointers.Up(place);
        PassTime(seconds);
    }

    void PassTime(float seconds)
    {
        // At least two frames run, even for 0 seconds, and a part of a frame counts as a whole
        // one: 0.51 seconds are 30.6 frames, so 31 run.
        for (int frame = 0; frame < Math.Max(2, seconds * Rate); frame++) stage.Frame(1.0 / Rate);
    }

    /// <summary>Scenes are prepared on other threads, which need real time.</summary>
    void Wait(SceneLoad load)
    {
        while (!load.IsDone)
        {
            stage.Frame(1.0 / Rate);
            Thread.Sleep(1);
        }
    }

    string Save(string file)
    {
        stage.SavePicture(file, request.Width, request.Height);
        return Path.GetFullPath(file);
    }
}
