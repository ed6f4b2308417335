using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;

namespace Murvel.Tools.Helpers;

/// <summary>Does on a page of the browser what neither a template nor a clip can ask for.</summary>
public sealed class Stagehand : Component
{
    public FxManager? Effects { get; set; }

    public CutLimbsController? Body { get; set; }

    public FollowUiPointer? Pointer { get; set; }

    public Transform? PointsTo { get; set; }

    /// <summary>It is lifted to above this object, and put down again.</summary>
    public HoldableDragbox? Box { get; set; }

    /// <summary>Effects that fly as if it had struck them from where it stands.</summary>
    public FxSpawner[] Struck { get; set; } = [];

    /// <summary>What its object and those below it are made of changes to this, and back.</summary>
    public AssetMap? Looks { get; set; }

    protected override void OnStart()
    {
        Effects?.Init(null);
        if (PointsTo is not null)
            Pointer?.Follow(PointsTo, hideIfVisible: false);
        if (Body is not null)
            Run(CutAndMend(Body));
        if (Box is not null)
            Run(LiftAndDrop(Box));
        if (Struck.Length > 0)
            Run(Strike());
        if (Looks is not null)
            Run(ChangeLooks(Looks));
    }

    protected override void OnDestroy() => Effects?.Dispose();

    private IEnumerator Strike()
    {
        while (true)
        {
            yield return Wait.Seconds(2);
            foreach (var effect in Struck)
                effect.SpawnWithPosRotOverride(effect.Transform.Position, lookAt: Transform.Position);
        }
    }

    private IEnumerator LiftAndDrop(HoldableDragbox box)
    {
        var ground = box.Transform.Position;
        for (var isLift = true; ; isLift = !isLift)
        {
            box.SetupAction(isSlot: false, ground, Transform, isLift);
            while (box.IsActionActive)
            {
                box.UpdatePickup(Transform, new(0, 1.4f, 0.5f));
                box.UpdateDrop();
                yield return null;
            }

            yield return Wait.Seconds(1);
        }
    }

    private IEnumerator ChangeLooks(AssetMap looks)
    {
        var worn = Owner.Down<Renderer>().ConvertAll(static renderer => (Renderer: renderer, renderer.Material));
        for (var isOther = true; ; isOther = !isOther)
        {
            yield return Wait.Seconds(2);
            foreach (var (renderer, material) in worn)
                renderer.Material = (isOther ? looks.Get<Material>(material) : null) ?? material;
        }
    }

    private static IEnumerator CutAndMend(CutLimbsController body)
    {
        body.Init();
        for (var isCut = true; ; isCut = !isCut)
        {
            yield return Wait.Seconds(2);
            body.Limbs.ForEach(limb => limb.CutLimb(isCut));
        }
    }
}
