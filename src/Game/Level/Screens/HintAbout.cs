/// <summary>A popup's hint. Asked about the same thing again, it goes.</summary>
public sealed class HintAbout
{
    const float Step = .15f;

    HintText? bubble;
    object? thing;

    /// <param name="text">A term, or the text itself.</param>
    public void Toggle(object about, Node parent, Vector2 place, string text)
    {
        if (thing == about && bubble is { Alive: true })
        {
            bubble.Node.Active = false;
            thing = null;
            return;
        }
        thing = about;
        if (bubble is not { Alive: true }) bubble = HintText.Create(parent, place, text);
        bubble.SetPos(place);
        // A hidden bubble is not laid out, so it could not be kept in view.
        bubble.Node.Active = true;
        bubble.SetText(text);
        bubble.AutoHide(() => thing = null);
        bubble.Node.Sequence().Append(bubble.Node.ScaleTo(1.1f, Step)).Append(bubble.Node.ScaleTo(1, Step));
    }

    public void Hide()
    {
        if (bubble is { Alive: true }) bubble.Release();
        (bubble, thing) = (null, null);
    }
}
