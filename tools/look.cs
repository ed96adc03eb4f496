#:project ../src/Host/Host.csproj
#:property PublishAot=false
#:property RootNamespace=Look

// Compares two pictures of the game where it matters, whatever their sizes; places are given on the 1280 x 720 screen:
//   dotnet run tools/look.cs shot.png expected.png desk=240,300,360,180 room=40,110,270,160

using System.Numerics;
using SkiaSharp;

// Both are shrunk to one size, and what remains is compared in cells: enough to see what is there, too coarse to see how edges are
// smoothed.
const int Width = 640, Height = 360, Cell = 8;
const float Tolerance = 8;

if (args is not [var first, var second, .. { Length: > 0 } spots]) return Fail("Usage: see the head of this file");
if (Read(first) is not { } a) return Fail($"{first} is no picture");
if (Read(second) is not { } b) return Fail($"{second} is no picture");

bool fine = true;
foreach (string spot in spots)
{
    int[] place = [.. spot[(spot.IndexOf('=') + 1)..].Split(',').Select(n => int.Parse(n) * Width / 1280)];
    float difference = Difference(a, b, place);
    Console.WriteLine($"  {spot}: {difference:f1} of 255 apart");
    fine &= difference < Tolerance;
}
return fine ? 0 : 1;

static SKColor[]? Read(string file)
{
    using var image = SKImage.FromEncodedData(file);
    if (image == null) return null;
    using var small = new SKBitmap(Width, Height);
    using var canvas = new SKCanvas(small);
    canvas.DrawImage(image, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    return small.Pixels;
}

static float Difference(SKColor[] a, SKColor[] b, int[] place) =>
    (from y in Enumerable.Range(0, place[3] / Cell)
     from x in Enumerable.Range(0, place[2] / Cell)
     let corner = (place[1] + y * Cell) * Width + place[0] + x * Cell
     let apart = Vector3.Abs(Mean(a, corner) - Mean(b, corner))
     select (apart.X + apart.Y + apart.Z) / 3).Average();

static Vector3 Mean(SKColor[] picture, int corner)
{
    var sum = Vector3.Zero;
    for (int y = 0; y < Cell; y++)
        for (int x = 0; x < Cell; x++)
        {
            var color = picture[corner + y * Width + x];
            sum += new Vector3(color.Red, color.Green, color.Blue);
        }
    return sum / (Cell * Cell);
}

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 2;
}
