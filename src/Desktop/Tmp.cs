/*
 * Shows on one picture what reaches a drawable: clicks, typed text, keys, composed text, the clock
 * and the pointer, while pause, focus and quit go to the console. A click takes the keyboard
 * focus.
 */
using Lobbyhop.Host; using Lobbyhop.Host.Drawing; using Lobbyhop.Host.Input; using SkiaSharp;
class Tmp : Drawable, IClickHandler, IKeyHandler {
  int n; string t=""; long f; 
  /// <summary>
  /// The circle swings 300 to each side of the middle and grows by 10 a click: after three its
  /// radius is 110.
  /// </summary>
  protected override void Draw(Painter p){ f++; p.Canvas.DrawRect(-640,-360,1280,720,p.Paint(new Color(.3f,.7f,.9f))); p.Canvas.DrawCircle(MathF.Sin((float)Stage.Clock.RealSeconds)*300,0,80+10*n,p.Paint(Color.White));
   using var font=new SKFont(SKTypeface.Default,40); p.Canvas.DrawText($"{n} {t} {f} {Stage.Clock.RealSeconds:f1} {Stage.Pointers.At}",-600,-280,SKTextAlign.Left,font,p.Paint(Color.Black)); }
  public void Clicked(Pointer p){ n++; Stage.Keyboard.SetFocus(this);}
  public void Typed(string s)=>t+=s; public void Pressed(Key k, KeyModifiers m)=>t+=$"<{k} {m}>"; public void Composing(string s)=>t+="["+s+"]"; public void FocusLost(){}
  protected override void OnPause(bool b){Console.WriteLine("pause "+b);} protected override void OnFocus(bool b)=>Console.WriteLine("focus "+b); protected override void OnQuit()=>Console.WriteLine("quit "+f+" "+Stage.Clock.RealSeconds);
}
