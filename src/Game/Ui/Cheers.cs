/*
 * A touch plays "Win" once, shows a heart and goes back to "Idle"; touches during "Win" are
 * ignored, so neither restarts nor hearts pile up.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

/// <summary>Somebody who is happy about being touched.</summary>
public sealed class Cheers : Component, IClickHandler
{
    Person person = null!;

    protected override void OnCreate() => person = Get<Person>()!;

    public void Cheer()
    {
        if (person.PlayingOn() == "Win") return;
        person.Play("Win", loop: false, ended: () => person.Play("Idle"));
        Effects.Show("heart", Node);
    }

    void IClickHandler.Clicked(Pointer pointer) => Cheer();
}
