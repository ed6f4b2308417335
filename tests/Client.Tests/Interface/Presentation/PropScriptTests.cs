/*
 * Tries out small scripts one at a time. Cases maps the name of a template to the check of its
 * script, and Names feeds those keys to AScriptDoesItsJob, which builds a Prop, lets 0.1 seconds
 * pass, runs the check and then demands that Complaints is empty. Prop copies the template onto an
 * EffectStage of its own, and its Pass also steps the physics after each frame. Scripts that need
 * a location run in a PlaySession instead, and two static helpers are tested directly.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

/// <summary>The small scripts that templates can put on things, each on its object of the template "fixture_props".</summary>
public sealed class PropScriptTests
{
    /// <summary>
    /// A key must be the name of exactly one child of the template, as Prop looks it up with
    /// Single. A new entry becomes a test case by itself.
    /// </summary>
    private static readonly Dictionary<string, Action<Prop>> Cases = new()
    {
        ["barman"] = prop =>
        {
            Assert.Equal((false, new Vector3(2, 1, 0)), (prop["wiping"].ActiveSelf, prop["bottle"].Transform.Position));
            prop.The<BarmenEvents>().GrabBottle();
            prop.The<BarmenEvents>().GlassGrab();
            Assert.Equal((prop["right"], prop["left"]), (prop["bottle"].Parent, prop["glass"].Parent));
        },
        ["grabber"] = prop =>
        {
            var (events, cup) = (prop.The<GrabAnimationEvents>(), new ClipEvent(0, "", "cup"));
            events.TakeItem(cup with { Number = 1 });
            // The number picks the hand, and 1 is refused with one complaint. The list is cleared
            // because the test ends by demanding that it is empty.
            Assert.Contains("bad handIdx: 1", Assert.Single(prop.Test.Complaints));
            prop.Test.Complaints.Clear();
            events.TakeItem(cup);
            // The cup rests at (1, 2, 3) on the table. Raising the hand to height 1 must lift it
            // to (1, 3, 3), and putting it down must bring back both its place and its parent.
            prop["hand"].Transform.Position = Vector3.UnitY;
            Assert.Equal(new Vector3(1, 3, 3), prop["cup"].Transform.Position);
            events.PutItem(cup);
            Assert.Equal((prop["table"], new Vector3(1, 2, 3)), (prop["cup"].Parent, prop["cup"].Transform.Position));
        },
        ["craftsman"] = prop =>
        {
            Assert.Equal((false, prop["log"]), (prop["spear"].ActiveSelf, prop["branch"].Parent));
            prop.The<Items_controller>().Show_spear();
            // Showing the scraper must hide the spear again, so only the last tool is seen.
            prop.The<Items_controller>().Show_skin_tool();
            prop.The<Items_controller>().Take_branch();
            Assert.Equal((false, true, prop["hand"]), (prop["spear"].ActiveSelf, prop["scraper"].ActiveSelf, prop["branch"].Parent));
        },
        ["smoker"] = prop =>
        {
            prop.The<SmokeActivate>().Smoking();
            Assert.True(prop["smoke"].ActiveSelf);
        },
        ["attacker"] = prop =>
        {
            Assert.False(prop.The<ParticleRenderer>().IsEmitting);
            prop.The<Special_Attack>().Special_attack();
            prop.The<Special_Attack>().Special_attack3();
            Assert.True(prop.The<ParticleRenderer>().IsEmitting);
        },
        ["turkey"] = prop =>
        {
            prop.The<FxTurkey>().PlayTurkeyFX(1);
            Assert.True(prop.Pass(0.5).The<ParticleRenderer>().Count > 0);
        },
        ["sled"] = prop =>
        {
            var dogs = prop.Root.Down<BodyAnimator>();
            Assert.All(dogs, dog => Assert.InRange(dog.GetFloat("MoveAnimSpeed"), 0.8f, 1.2f));
            Assert.NotEqual(dogs[0].State, dogs[1].State);
        },
        ["train"] = prop =>
        {
            prop.The<FxTrainStop>().Stop = true;
            // The speed falls over about a second, to 0.5 after half of it. Once it is 0 the
            // script clears its own Stop.
            Assert.Equal(0.5f, prop.Pass(0.5).The<Animator>().GetFloat("Speed"), 0.06f);
            Assert.Equal((0, false), (prop.Pass(0.6).The<Animator>().GetFloat("Speed"), prop.The<FxTrainStop>().Stop));
        },
        ["bobber"] = prop =>
        {
            Assert.InRange(prop.Pass(0.5).Root.Transform.Position.Y, 2.5f, 3);
            // Switched off and on in mid-swing, it must still move about the same height and not
            // about the one where it was stopped.
            prop.Root.SetActive(false);
            prop.Root.SetActive(true);
            Assert.InRange(prop.Pass(0.5).Root.Transform.Position.Y, 2.5f, 3);
        },
        ["furnace"] = prop =>
        {
            var (script, material) = (prop.The<MaterialParameterEffectController>(), prop.The<Renderer>().OwnMaterial());
            script.Activate(true);
            prop.Pass(1);
            Assert.Equal((1, 1, false), (material.GetFloat("_Rim"), material.GetFloat("_Fade"), script.Enabled));
            // On the way out _Rim stays at 1 while _Fade falls, to 0.5 after 0.25 seconds. Then
            // _Rim goes to 0 and _Fade back to 1, and the script disables itself.
            script.Activate(false);
            prop.Pass(0.25);
            Assert.Equal((1, 0.5), (material.GetFloat("_Rim"), Math.Round(material.GetFloat("_Fade"), 2)));
            prop.Pass(1);
            Assert.Equal((0, 1, false), (material.GetFloat("_Rim"), material.GetFloat("_Fade"), script.Enabled));
        },
        ["wire"] = prop =>
        {
            var points = prop.The<LineRenderer>().Points;
            Assert.Equal(3, points.Count);
            // The middle hangs on a catenary, a(cosh(x / a) - 1) with a = 10 and x / a = 0.2,
            // which is about 0.2 units down.
            Assert.Equal(-10 * (MathF.Cosh(0.2f) - 1), points[1].Y, 0.001f);
        },
        ["billboard"] = prop => Assert.Equal(1, prop.Root.Transform.Forward.X, 0.001f),
        ["helper"] = prop => Assert.False(prop["gizmo"].ActiveSelf),
        ["frozen"] = prop =>
        {
            prop.Root.Transform.Position = new Vector3(5);
            // The ice keeps its place in the world when the root moves.
            Assert.Equal(Vector3.UnitX, prop.Pass(0.1)["ice"].Transform.Position);
        },
        ["highlit"] = prop =>
        {
            var material = prop.Pass(0.1).The<Renderer>().Material!;
            Assert.Equal(("Specular", new Color(1, 0, 0)), (material.Shader, material.GetColor("_SpecColor")));
        },
        ["switch"] = prop => Assert.False(prop.Root.ActiveSelf),
        ["dancer"] = prop => Assert.Same(prop.Test.Stage.Assets.Load<AnimatorGraph>("critter"), prop.The<BodyAnimator>().Graph),
        ["copier"] = prop => Assert.Single(prop.Root.Down<FxObject>()),
        ["sorted"] = prop => Assert.Equal(7, prop.The<Renderer>().SortingOrder),
        ["fader"] = prop =>
        {
            var pane = prop.The<Renderer>();
            Assert.False(pane.Enabled);
            prop.The<MaterialColorFader>().ShowTrue();
            Assert.Equal(0.9f, prop.Pass(1).The<Renderer>().Material!.GetColor("_Color").A, 0.01f);
            prop.The<MaterialColorFader>().ShowFalse();
            Assert.False(prop.Pass(1).The<Renderer>().Enabled);
        },
        ["jitter"] = prop =>
        {
            var fly = prop.Pass(1)["fly"].Transform;
            Assert.InRange(fly.Position.Length(), 0.001f, 1.5f);
            Assert.Equal(1, fly.Forward.Z, 0.01f);
            prop.The<TransformUpdater>().OnAnimationEvent("transform_updater_disable");
            // The first position is read before Pass runs, since arguments are evaluated from left
            // to right. Other checks that call Pass inside an assertion rely on the same order.
            Assert.Equal(fly.Position, prop.Pass(1)["fly"].Transform.Position);
        },
        ["scroller"] = prop => Assert.Equal(0.5f, prop.Pass(2.9).The<Renderer>().Material!.GetVector("_BaseMap_ST").Z, 0.03f),
        ["turntable"] = prop =>
        {
            var pointer = new PointerEvent { Position = new Vector2(100, 0) };
            prop.The<HeroRotation>().OnPointerDown(pointer);
            // No drag event is sent: the script has to read the new position from the event it was
            // given at the press. 100 units to the left turn the model by 50 degrees.
            pointer.Position = Vector2.Zero;
            Assert.Equal(50, Angles.ToEuler(prop.Pass(0.2)["model"].Transform.Rotation).Y, 0.1f);
            prop.The<HeroRotation>().OnPointerUp(pointer);
            // Angles.Delta makes 359.5 degrees count as half a degree from 0, so the model may
            // come back from either side.
            Assert.Equal(0, Angles.Delta(0, Angles.ToEuler(prop.Pass(6)["model"].Transform.Rotation).Y), 1f);
        },
        ["sleepless"] = prop => Assert.False(prop.Pass(4).The<RigidBody>().IsSleeping),
        ["fog"] = prop => Assert.Equal(3, prop.The<LightSystem>().FogScale),
        ["flag"] = prop =>
        {
            var (flag, cloth) = (prop.The<FlagClothController>(), prop.The<Cloth>());
            Assert.Equal(-1, cloth.PointAt(0.5f, 1).Y, 0.01f);
            flag.LerpValue = 7;
            Assert.Equal(40, cloth.ExternalAcceleration.X, 0.01f);
            var tip = cloth.PointAt(0.5f, 1);
            // The wind acts at once, as no time passes before the tip is read. Only the ripple
            // needs the 0.2 seconds.
            Assert.True(tip.X > 0.9f && tip != prop.Pass(0.2).The<Cloth>().PointAt(0.5f, 1), "it streams and ripples");
            flag.HideFlag();
            Assert.Equal(0, prop.Pass(0.3).Root.Transform.LocalScale.Y);
        },
        ["scarf"] = prop =>
        {
            var (cloth, tip) = (prop.The<Cloth>(), Vector3.Zero);
            // The lambda reads the tip, moves the cloth 0.2 units on and subtracts the new
            // position, so tip is an offset from the cloth. At 0.05 seconds a frame that is 4
            // units per second.
            prop.Test.Pass(1, () => tip = cloth.PointAt(0.5f, 1) - (cloth.Transform.Position += 0.2f * Vector3.UnitX));
            Assert.True(tip.X < -0.8f, "it trails behind");
            // A jump of 50 units must carry the whole cloth along, instead of leaving the tip
            // behind as the steady movement does.
            cloth.Transform.Position += 50 * Vector3.UnitX;
            Assert.Equal(0, prop.Pass(0.05).The<Cloth>().PointAt(0.5f, 1).X - cloth.Transform.Position.X, 0.2f);
        },
        ["bison"] = prop =>
        {
            Assert.Equal((false, false), (prop.The<ParticleRenderer>().IsEmitting, prop["ring"].ActiveSelf));
            prop.The<BizonEffects>().EnableDustTrail();
            prop.The<BizonEffects>().ShowAoeZone();
            prop.The<SpawnFxAnimEvent>().SpawnFx("stamp");
            Assert.Equal((true, 1), (prop.The<ParticleRenderer>().IsEmitting, prop.Test.Effects.Count));
            Assert.True(prop.Pass(0.1)["ring"].ActiveSelf);
        },
        ["actor"] = prop =>
        {
            var body = prop.The<BodyAnimator>();
            Assert.Equal((-1, 2), (body.GetInt("random"), prop.Pass(0.6).The<Animator>().GetInt("random")));
            body.SetFloat("MoveAnimIdx", 1);
            prop.Pass(0.1);
            body.SetFloat("MoveAnimIdx", 0);
            Assert.Equal((1, 0), (prop.Pass(0.1).The<Animator>().GetFloat("FlySpeed"), body.GetInt("left")));
            body.SetFloat("greeted", 1);
            Assert.Equal((true, 3), (prop.Pass(0.2).The<Animator>().IsIn("Wave"), body.GetInt("left")));
        },
        ["looping"] = prop => Assert.Equal((1, 3), (prop.Test.Effects.Count, prop.Pass(2.2).Test.Effects.Count)),
        ["certain"] = prop => Assert.Equal(["dizzy", "work"], SpawnOften(prop)),
        ["never"] = prop => Assert.Empty(SpawnOften(prop)),
        ["enabled"] = prop =>
        {
            prop.Root.SetActive(false);
            prop.Root.SetActive(true);
            // One effect came when the prop was made and one when it was enabled again.
            Assert.Equal(2, prop.Test.Effects.Count);
        },
        ["timed"] = prop =>
        {
            var fx = prop.Spawn(new FxSpawnArgs { LifeTimeOverride = 1 });
            var late = fx.Owner.Find("late")!;
            Assert.Equal(Vector2.One, fx.Owner.Down<ParticleRenderer>()[0].Lifetime);
            // Pass does not return null; the test for it only puts the wait ahead of the look. The
            // part is seen at 0.8 seconds, but not at 0.4 or at 1.2, when the life of 1 second is
            // over.
            Assert.Equal([false, true, false], Enumerable.Range(0, 3).Select(_ => prop.Pass(0.4) is not null && late.ActiveSelf));
        },
        ["thrown"] = prop =>
        {
            prop.Root.Destroy();
            // Both lives must go alike: the stone is between 2 and 4 units up after 0.5 seconds
            // and has not moved 0.3 later. Anything left over from the first life would show in
            // the second.
            foreach (var life in (int[])[1, 2])
            {
                var stone = prop.Spawn(new FxSpawnArgs()).Owner.Find("stone")!.Transform;
                prop.Pass(0.5);
                var height = stone.Position.Y;
                prop.Pass(0.3);
                Assert.True(height is > 2 and < 4 && stone.Position.Y == height, $"{height} m, then {stone.Position.Y} m in life {life}");
                prop.Pass(0.5);
            }
        },
        ["walrus"] = prop =>
        {
            var (show, beast) = (prop.The<WalrusPortalController>(), prop["beast"].Get<Animator>()!);
            show.Show();
            Assert.Equal(5, prop.Pass(14.5).Test.Stage.Rendering.Globals.GetFloat("_TopPortalHeight"));
            show.Hide();
            Assert.Equal((false, 1), (prop.Pass(2.1)["beast"].ActiveSelf, beast.GetInt("Anim_Index")));
        },
        ["portal"] = prop =>
        {
            Assert.Equal(0, Vector3.Distance(new Vector3(20, 10, -9), prop["lens"].Transform.Position), 0.01f);
            Assert.Equal(22, prop.The<Camera>().FieldOfView);
            // What the camera draws into must be the very texture that the surface shows.
            Assert.Same(prop.The<Camera>().Target, prop.The<Renderer>().Material!.Map);
        },
    };

    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void AScriptDoesItsJob(string name)
    {
        // Two frames let the scripts start before the check looks at them.
        var prop = new Prop(name).Pass(0.1);

        Cases[name](prop);

        Assert.Empty(prop.Test.Complaints);
    }

    [Fact]
    public void ScriptsThatNeedALocationFindIt()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions { FixtureTemplates = true }).InTheOpen().ClearPlot();
        var (props, start) = (play.Stage.Assets.Load<SceneObject>("fixture_props")!, play.Character.Position);
        var ground = play.Battle.LocationController.LocationTerrain.SampleTerrain3(start);

        var fx = play.Battle.FxManager.Spawn(new() { Prefab = props.Find("grounded")!.Get<FxObject>(), Position = start + Vector3.UnitY });
        // Asked for one unit above the player, the effect must settle on the terrain below.
        Assert.Equal(ground, fx!.Transform.Position);

        props.Find("upperLake")!.Copy(play.Battle.Owner, start + 6 * Vector3.UnitX, Quaternion.Identity);
        Assert.Equal(3, play.PutAt(start + 6 * Vector3.UnitX).Pass(0.2).All<ReflectionSystem>().Single().ClipPlaneOffset);

        var body = play.Spawn(play.Character.AvatarId, -6 * Vector3.UnitX);
        play.Frames(2);
        body.DisableBody(isCinematic: true, blockImpulse: true);
        props.Find("updraught")!.Copy(play.Battle.Owner, start, Quaternion.Identity);
        // A limp body would stay down, so hips 2.5 units above the ground within 2 seconds mean
        // that the updraught lifts it.
        var hips = body.ActiveSkeleton.RagdollController!.RagdollRigidbodies[0].Transform;
        play.Until(() => hips.Position.Y > ground.Y + 2.5f, 2);
    }

    [Fact]
    public void ColoursOfARotationDiffer()
    {
        Assert.Equal([(1, 1, 0), (0, 1, 1), (1, 0, 1), (1, 0, 0), (0, 1, 0), (0, 0, 1)], ColorRotation.BuildColorfulSet(1));
        Assert.Distinct(ColorRotation.BuildColorfulSet(3));
    }

    [Fact]
    public void ACanvasIsScaledToWhatAParallelCameraSees()
    {
        var camera = new SceneObject(new EffectStage().Stage, "flat").Add<Camera>(made => made.OrthographicSize = 5);

        // An orthographic size of 5 is half the height, so the camera sees 10 units, and 10 / 100
        // = 0.1. The width is that times the aspect.
        Assert.Equal(0.1f, ScreenScaler.GetCanvasScale(camera, 100).Z, 0.001f);
        Assert.Equal(0.1f * camera.Aspect, ScreenScaler.GetCanvasScaleX(camera, 100), 0.001f);
    }

    private static List<string> SpawnOften(Prop prop)
    {
        // Thirty spawns let a choice left to chance turn up. Names are made distinct and sorted,
        // so neither their number nor their order matters.
        for (var i = 0; i < 30; i++)
            prop.The<FxSpawner>().Spawn();
        return [.. prop.Test.Set.Down<FxObject>().Select(static fx => fx.Owner.Name).Distinct().Order()];
    }

    private sealed class Prop
    {
        /// <summary>
        /// Spawn uses the template as its prefab, so effects do not take on what a check changed in
        /// Root.
        /// </summary>
        private readonly SceneObject _template;

        public Prop(string name)
        {
            _template = Test.Stage.Assets.Load<SceneObject>("fixture_props")!.Children.Single(child => child.Name == name);
            Root = _template.Copy();
            // As long as a frame of EffectStage, so that one step per frame keeps the physics in
            // time with the frames.
            Test.Stage.Physics.StepSeconds = 0.05f;
        }

        public EffectStage Test { get; } = new();

        public SceneObject Root { get; }

        public SceneObject this[string part] => Root.Find(part)!;

        /// <summary>
        /// Takes the first of its kind in the tree, inactive objects included, and throws if there
        /// is none.
        /// </summary>
        public T The<T>() where T : Component => Root.Down<T>(inactive: true)[0];

        public FxObject Spawn(FxSpawnArgs args) => Test.Effects.Spawn(args with { Prefab = _template.Get<FxObject>() })!;

        /// <summary>
        /// Returns the prop, so that a check can wait and read in one expression.
        /// </summary>
        public Prop Pass(double seconds)
        {
            Test.Pass(seconds, () => Test.Stage.Physics.Step());
            return this;
        }
    }
}
