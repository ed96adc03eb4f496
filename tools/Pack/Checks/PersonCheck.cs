using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Pack.Checks;

/// <summary>People and figures can be put together, and have their pictures.</summary>
public sealed class PersonCheck : FileCheck
{
    /// <summary>Not everybody has a bag or a skirt, but what fewer than one in ten lack was forgotten.</summary>
    const int FewOf = 10;

    protected override void Check()
    {
        foreach (string look in LooksIn("figures"))
            CheckRig($"figures/{look}", part =>
                Require(Workshop.Content.Has(part.Contains('/') ? $"art/{part}.svg" : $"figures/{look}/{part}.svg"),
                    $"There is no picture '{part}'.", part));
        var people = LooksIn("people");
        CheckRig("people", part =>
        {
            var missing = people.Select(look => $"people/{look}/{part}.svg").Where(path => !Workshop.Content.Has(path)).ToList();
            if (missing.Count > people.Count / FewOf) return;
            foreach (string path in missing) Report(path, 1, "This picture is missing. An empty one will do if it should not be seen.");
        });
    }

    List<string> LooksIn(string folder) =>
        Workshop.Content.List(folder).Select(path => path.Split('/')).Where(path => path.Length > 2).Select(path => path[1])
            .Distinct().ToList();

    void CheckRig(string folder, Action<string> checkPart) => Check<RigFile>(folder + "/rig.json", rig =>
    {
        foreach (var (index, slot) in rig.Slots.Index())
            Require(Array.Exists(rig.Bones, bone => bone.Name == slot.Bone), $"There is no bone '{slot.Bone}'.", $"slots[{index}]");
        var shown = rig.Animations.Values.SelectMany(group => group.Values).SelectMany(animation => animation.Slots.Values)
            .SelectMany(keys => keys).Select(key => (string?)key[1]);
        foreach (string part in rig.Slots.Select(slot => slot.Part).Concat(shown).OfType<string>().Distinct()) checkPart(part);
    });
}
