#:project ../src/Host/Host.csproj
#:property PublishAot=false
#:property RootNamespace=Look

// Compares two pictures of the game where it matters, whatever their sizes; places are given on the 1280 x 720 screen:
//   dotnet run tools/look.cs same shot.png expected.png logo=385,30,510,340 door=500,400,280,160
//   dotnet run tools/look.cs changed before.png after.png waiter=340,460,100,210

using SkiaSharp;

// Spots are compared in so many cells a side: enough to see what is there, too few to see how its edges are smoothed.
const int Cells = 12;
const float Same = 8, Changed = 2;

if (args is not ["same" or "changed", var first, var second, .. { Length: > 0 } spots]) return Fail("Usage: see the head of this file");
using var a = SKImage.FromEncodedData(first);
using var b = SKImage.FromEncodedData(second);
if (a == null || b == null) return Fail($"{(a == null ? first : second)} is no picture");

bool wantsSame = args[0] == "same", fine = true;
foreach (string spot in spots)
{
    float[] place = [.. spot[(spot.IndexOf('=') + 1)..].Split(',').Select(float.Parse)];
    float difference = Difference(Shrink(a, place), Shrink(b, place));
    bool good = wantsSame ? difference < Same : difference > Changed;
    Console.WriteLine($"  {spot}: {difference:f1} of 255 apart{(good ? "" : wantsSame ? ", too much" : ", too little")}");
    fine &= good;
}
return fine ? 0 : 1;

static SKColor[] Shrink(SKImage picture, float[] place)
{
    float unit = picture.Width / 1280f;
    var from = SKRect.Create(place[0] * unit, place[1] * unit, place[2] * unit, place[3] * unit);
    using var small = new SKBitmap(Cells, Cells);
    using var canvas = new SKCanvas(small);
    canvas.DrawImage(picture, from, SKRect.Create(Cells, Cells), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    return small.Pixels;
}

static float Difference(SKColor[] a, SKColor[] b) =>
    a.Zip(b, (x, y) => (Math.Abs(x.Red - y.Red) + Math.Abs(x.Green - y.Green) + Math.Abs(x.Blue - y.Blue)) / 3f).Average();

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 2;
}
