/*
 * Checks that the rigs under figures and people use only bones and slots they have, and that their
 * parts have pictures. Check lists the looks, CheckRig opens a rig.json and hands its parts to a
 * callback, and the callback decides what a missing picture means. A figure has a rig of its own
 * and needs each part; people share one rig, so a part that only some of them lack is judged by
 * how many do.
 */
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
            Require(missing.Count < people.Count, $"Nobody has a picture '{part}'.", part);
            // With 25 looks, 25 / 10 gives 2: one or two missing pictures are reported one by one,
            // three or more count as something not everybody wears. Below ten looks the division
            // gives 0, so a part that some lack is passed over.
            if (missing.Count > people.Count / FewOf) return;
            foreach (string path in missing) Report(path, 1, "This picture is missing. An empty one will do if it should not be seen.");
        });
    }

    /// <summary>
    /// Files directly in the folder have only two path pieces and drop out, such as
    /// people/rig.json; people/a/head.svg gives the look a.
    /// </summary>
    List<string> LooksIn(string folder) =>
        Workshop.Content.List(folder).Select(path => path.Split('/')).Where(path => path.Length > 2).Select(path => path[1])
            .Distinct().ToList();

    void CheckRig(string folder, Action<string> checkPart) => Check<RigFile>(folder + "/rig.json", file =>
    {
        var rig = ContentException.Name(folder + "/rig.json", () => new Rig(Workshop.Content.ReadText(folder + "/rig.json")!));
        var animations = file.Animations.Values.SelectMany(group => group.Values).ToList();
        var bones = file.Slots.Select(slot => slot.Bone).Concat(file.Bones.Select(bone => bone.Parent).OfType<string>())
            .Concat(file.Looks.Values.SelectMany(joints => joints.Keys)).Concat(animations.SelectMany(animation => animation.Bones.Keys));
        foreach (string bone in bones.Distinct()) Require(rig.BoneIndex(bone) >= 0, $"There is no bone '{bone}'.", bone);
        foreach (string slot in animations.SelectMany(animation => animation.Slots.Keys).Distinct())
            Require(rig.SlotIndex(slot) >= 0, $"There is no slot '{slot}'.", slot);
        foreach (string part in rig.Parts) checkPart(part);
    });
}
