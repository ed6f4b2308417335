/*
 * Loads the bodies, clothes, held things and clips that the design records name, and measures them
 * instead of trusting the names. Records from the test world supply ids, prefabs and clip indexes,
 * and the stage loads the matching assets. Tests of looks reduce each model to a mesh and compare
 * hashes of the vertices. Tests of movement copy a scene object, set a trigger or number on its
 * animator, run frames and then read the positions of bones.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Interface;

/// <summary>The bodies, gear and clips of people and machines, against the design data that names them.</summary>
public class PeopleTests
{
    private readonly Stage _stage = new(new Content(Content.FindFolder(), typeof(Humans).Assembly));
    private readonly References _references = new TestWorld().References;

    [Fact]
    public void DyeingColoursOnlySkinAndHairAndLeavesTheSharedPartsAlone()
    {
        Mesh[] parts = [BodyParts.Part("face_1"), BodyParts.Part("hair_1"), BodyParts.Part("boots_1")];
        // The vertices are copied out before the parts are assembled, so that the later comparison
        // can show a change to the shared meshes.
        var before = parts.SelectMany(static part => part.Vertices).ToArray();

        // Pure red and pure blue make the dyes easy to tell apart: a dyed vertex can have no
        // green, whatever its shade.
        var dyed = Humans.Assemble(parts, skin: new Color(1, 0, 0), hair: new Color(0, 0, 1));

        // Vertices are paired by index, which works only while assembling keeps the order of the
        // parts and of the vertices within them.
        var changed = dyed.Vertices.Where((vertex, i) => vertex != before[i]).Select(static vertex => Color.FromPacked(vertex.Color))
            .ToList();
        Assert.All(changed, static color => Assert.True(color is { G: 0, A: 1 }));
        Assert.Contains(changed, static color => color.R > 0.9f);
        Assert.Contains(changed, static color => color.B > 0.9f);
        // The boots were passed last, so their vertices are the tail of the result. They must come
        // through undyed.
        Assert.Equal(parts[2].Vertices, dyed.Vertices[^parts[2].Vertices.Length..]);
        Assert.Equal(before, parts.SelectMany(static part => part.Vertices));
        Assert.Single(dyed.Parts);
    }

    /// <summary>The chosen hair can still be recognised, and none of it comes through the hat.</summary>
    [Fact]
    public void HairHangsOutBelowAHat()
    {
        var hair = _references.Customization.Parts.Keys.Where(static id => id.StartsWith("hair_")).ToList();
        for (var tier = 1; tier <= 4; tier++)
        {
            var hat = BodyParts.Part($"hat_{tier}");
            var below = hair.ConvertAll(id => BodyParts.HairUnder($"hat_{tier}", id)!);
            // The positions of a mesh are joined into one string as its key, so two hairs that are
            // cut to the same shape under a hat make the count fall short.
            Assert.Equal(hair.Count, below.DistinctBy(static mesh => string.Join(' ', mesh.Vertices.Select(static at => at.Position))).Count());
            Assert.All(below, mesh => Assert.True(mesh.Bounds.Max.Y < hat.Bounds.Max.Y));
            // The hat may only take away from above: this hair must still reach as far down as it
            // does without a hat.
            Assert.Equal(BodyParts.Part("hair_female_4").Bounds.Min.Y, below[hair.IndexOf("hair_female_4")].Bounds.Min.Y, 0.01f);
        }
    }

    [Fact]
    public void EveryColourThatCanBeChosenExists()
    {
        var settings = _stage.Assets.Load<SettingsContainer>(SettingsContainer.Address)!;
        Assert.Equal(_references.Customization.SkinColorsCount, settings.SkinColors.Distinct().Count());
        Assert.Equal(_references.Customization.HairColorsCount, settings.HairColors.Distinct().Count());
    }

    [Theory]
    [InlineData(Gender.Male)]
    [InlineData(Gender.Female)]
    public void EachPieceOfArmourLooksDifferentAndTheHeaviestOutfitIsCheapToDraw(Gender gender)
    {
        // Only pieces without a satellite prefab are compared, and the mesh is the one for the
        // tested gender.
        var worn = _references.InventoryStacks.Values.Where(static item =>
            item.Id.StartsWith("mur_backpack_") || item.Id.StartsWith("mur_armor_"))
            .Where(static item => item.SatellitePrefabPath is null)
            .Select(item => MeshOf(item.Bodyparts.First(part => part.CheckBodypart(gender)))).ToList();
        AssertAllDiffer(worn);

        // The worst case is the sum of the heaviest part at each position. With parts of 300 and
        // 500 triangles at one position and one of 900 at another, it is 500 + 900 = 1400.
        var heaviest = _references.Customization.Parts.Values.Where(part => part.CheckBodypart(gender) && part.Prefab.Length > 0)
            .GroupBy(static part => part.Position).Sum(position => position.Max(part => MeshOf(part).Indices.Length / 3));
        Assert.InRange(heaviest, 1, 5000);
    }

    [Fact]
    public void EveryWeaponAndToolThatThePlayerHoldsHasAModelOfItsOwn()
    {
        var weapons = _references.Weapons.Values.Where(static weapon => weapon.Id.StartsWith("mur_"))
            .Select(static weapon => weapon.View.PrefabCommonId);
        var tools = _references.Tools.Values.Where(static tool => tool.SetTool).Select(static tool => tool.PrefabCommonId);
        AssertAllDiffer([.. weapons.Concat(tools).Select(address => MeshOf(_stage.Assets.Load<SceneObject>(address)!))]);

        // A catch ball is seen in the hand as what will fly.
        Mesh MeshOf(SceneObject held) => held.Find("Model")!.Get<MeshRenderer>()?.Mesh
            ?? _stage.Assets.Load<SceneObject>(held.Get<WeaponContainer>()!.ArrowControllerObjectPoolKey!)!.Down<MeshRenderer>(inactive: true)[0].Mesh!;
    }

    [Fact]
    public void APersonHasAClipForEveryEmotionAndParkourMoveAndForEveryBlowOfACombo()
    {
        var graph = _stage.Assets.Load<AnimatorGraph>("biped")!;
        // Emotions with a negative button index are left out, so they need no clip here.
        var views = _references.EmotionViews.Values.Where(static emotion => emotion.ButtonIndex >= 0).Select(static emotion => emotion.AnimationView)
            .Concat(_references.ParkourMotionViews.Values.Select(static motion => motion.AnimationView));
        // A view names a clip by trigger and index. Finding none fails at the lookup, and two
        // views that share a clip fail the distinct check.
        Assert.Distinct(views.Select(view => graph.Find(view.AnimationTrigger)!.Clips[view.AnimationIndex]));

        // Blows are counted by their hit mark. A clip without the mark gives no fraction above
        // zero and isn't counted.
        foreach (var (trigger, blows) in new[] { ("Fists", 2), ("OneHand", 5), ("Spear", 3) })
            Assert.Equal(blows, graph.Find("ActionAttackMelee" + trigger)!.Clips.Count(static clip =>
                clip.FractionAt("_dev__hit_time") > 0));
    }

    [Fact]
    public void EveryMachineStrikesInAClipOfOneSecondAndStaysDownWhenItDies()
    {
        var machines = _references.AvatarsView.Values.Where(static view => view.Id.Contains("_machine_") || view.Id.Contains("_boss_"))
            .Select(view => _stage.Assets.Load<SceneObject>(view.Prefabs.Single())!.Copy().Find("Skeleton")!).ToList();
        AssertAllDiffer(machines.ConvertAll(static machine => machine.Get<SkinnedRenderer>()!.Mesh!));
        foreach (var machine in machines)
        {
            // The animator belongs to a copy, so the death played below doesn't change the loaded
            // prefab.
            var (animator, head) = (machine.Get<BodyAnimator>()!, machine.Find("head")!.Transform);
            // The blow has to land after the first fifth and before three fifths of a clip that
            // lasts exactly one second.
            Assert.All(animator.Graph!.Find("ActionAttackMeleeFists")!.Clips,
                static clip => Assert.True(clip.Length == 1 && clip.FractionAt("_dev__hit_time") is > 0.2f and < 0.6f));
            var standing = Top();
            animator.SetTrigger("ActionDeath");
            // Two seconds leave time to fall and then to get up again by mistake, which the height
            // check would notice.
            Play(2);
            // The measured point is one unit above the head along its own up axis, so it drops
            // when the head tips over as well as when it sinks.
            Assert.InRange(Top(), -1, standing * 0.4f);

            // A stout machine's neck is low even while it stands.
            float Top() => (head.Position + head.Up).Y;
        }
    }

    [Theory]
    [InlineData("jump_up")]
    [InlineData("jump_down")]
    [InlineData("jump_forward_hole")]
    [InlineData("jump_forward_obstacle")]
    public void AJumpCarriesTheHipsAsFarAsItsRecordSaysAndDoesNotSlideBack(string id)
    {
        var (view, person) = (_references.ParkourMotionViews[id], Person());
        var (animator, hips) = (person.Get<BodyAnimator>()!, person.Find("hips")!.Transform);
        animator.SetInt("ActionAnimIdx", view.AnimationView.AnimationIndex);
        animator.SetTrigger(view.AnimationView.AnimationTrigger);

        var reached = 0f;
        do
        {
            // The position is read before the frame runs. When the loop ends, this still holds the
            // last value from within the jump, while the hips already show the pose after it.
            reached = hips.LocalPosition.Z;
            _stage.Frame(1 / 60.0);
        }
        while (animator.IsIn(view.AnimationView.AnimationTrigger));

        Assert.Equal(view.RootLocal[Gender.Male].End.Z, reached, 0.05f);
        // The jump's travel must be gone from the hips once the action is over, or the body would
        // stand away from its object.
        Assert.Equal(0, hips.LocalPosition.Z, 0.01f);
    }

    [Fact]
    public void MoveModeEightCarriesABoxUnlessABowIsShown()
    {
        var person = Person();
        var (left, right) = (person.Find("grip_l")!.Transform, person.Find("grip_r")!.Transform);
        person.Get<BodyAnimator>()!.SetInt("MoveMode", 8);
        var bow = _stage.Assets.Load<SceneObject>("held/bow")!.Copy(right.Owner).Find("Model")!;
        Play(0.5f);
        // The bow is copied with the right grip's owner, yet its model has to end up in the left
        // hand.
        Assert.Equal(0, Vector3.Distance(left.Position, bow.Transform.Position), 0.001f);
        Assert.True(right.Position.Z < 0.15f, "the free arm hangs");

        // Hiding the bow is enough to bring back the carrying pose: the mode stays at eight
        // throughout.
        bow.SetActive(false);
        Play(0.5f);
        Assert.True(left.Position.Z > 0.25f && right.Position.Z > 0.25f, "both hands are in front");
    }

    /// <summary>
    /// Reduces each mesh to a hash over its vertices in order and demands that no two agree. An
    /// empty list fails first, since a filter that matches nothing would otherwise pass unnoticed.
    /// </summary>
    private static void AssertAllDiffer(List<Mesh> meshes)
    {
        Assert.NotEmpty(meshes);
        Assert.Distinct(meshes.Select(static mesh => mesh.Vertices.Aggregate(0, HashCode.Combine)));
    }

    private Mesh MeshOf(CustomizationPartDescription part)
    {
        var template = _stage.Assets.Load<SceneObject>(part.Prefab)!;
        // Parts with a container must hold exactly one mesh there, or Single throws. Other parts
        // are taken from the first renderer found below the template.
        return template.Get<BodypartContainer>()?.Meshes.Single() ?? template.Down<MeshRenderer>()[0].Mesh!;
    }

    private SceneObject Person() => _stage.Assets.Load<SceneObject>("people/figure")!.Copy();

    /// <summary>
    /// Runs the stage in steps of a thirtieth of a second, so 0.5 seconds are 15 frames.
    /// </summary>
    private void Play(float seconds)
    {
        for (var i = 0; i < seconds * 30; i++)
            _stage.Frame(1 / 30.0);
    }
}
