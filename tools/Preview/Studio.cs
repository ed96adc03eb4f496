using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Preview;

/// <summary>Puts things on the stage, lets time pass and takes the picture.</summary>
sealed class Studio(Stage stage, Request request)
{
    const int PersonFrames = 8;

    public string DrawLayout()
    {
        var canvas = new Node("canvas", stage.Lasting) { Layer = Layer.UILayer, SizeDelta = new(View.Width, View.Height), Scale = new(View.CanvasScale) };
        stage.Layouts.Make(request.Word(1), request.Parameters).Parent = canvas;
        Play(request.Seconds);
        return Save(request.Word(2), request.Height);
    }

    public string DrawScene()
    {
        stage.Scenes.Load(request.Word(1));
        Play(request.Seconds);
        return Save(request.Word(2), request.Height);
    }

    /// <summary>Eight people of one look, each slower than the next, so that one moment shows the whole animation.</summary>
    public string DrawPerson()
    {
        const float zoom = 2;
        float length = 0;
        for (int i = 0; i < PersonFrames; i++)
        {
            var node = new Node("person", stage.Lasting) { At = new(((i + .5f) / PersonFrames - .5f) * View.Size.X, -2.2f), Scale = new(zoom) };
            var person = new Person { Look = request.Word(1), TimeScale = (float)i / PersonFrames };
            node.Add(person);
            length = person.LengthOf(request.Word(2));
            if (length == 0) throw new ArgumentException($"{request.Word(1)} has no animation '{request.Word(2)}'.");
            person.Play(request.Word(2));
        }
        Play(length);
        return Save(request.Word(3), request.Height / 2);
    }

    void Play(float seconds)
    {
        const int rate = 60;
        for (int frame = 0; frame < Math.Max(2, seconds * rate); frame++) stage.Frame(1.0 / rate);
    }

    string Save(string file, int height)
    {
        stage.SavePicture(file, request.Width, height);
        return Path.GetFullPath(file);
    }
}
