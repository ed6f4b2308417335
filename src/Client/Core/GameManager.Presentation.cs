/*
 * Builds the objects that draw the world and settles the graphics quality. CreatePresentation runs
 * from Begin, before the design data is loaded, and takes the render passes and controllers from
 * one copied pipeline object. ChooseQuality needs that data, so it comes later, and ConfirmQuality
 * repeats the choice when the window doesn't confirm the card.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <content>How the world is drawn.</content>
public sealed partial class GameManager
{
    /// <summary>The computer's class; the same for all its games.</summary>
    public DeviceProfilesManager DeviceProfilesManager { get; private set; } = null!;

    public QualityManager QualityManager { get; private set; } = null!;

    public MaterialEffectsManager MaterialEffectsManager { get; private set; } = null!;

    public ShaderVariantsController ShaderVariantsController { get; private set; } = null!;

    public PostEffectController PostEffectController { get; private set; } = null!;

    public OutlineMaskRenderPass OutlinePass { get; private set; } = null!;

    public XRayRenderPass XRayPass { get; private set; } = null!;

    public NavMeshRenderPass NavMeshPass { get; private set; } = null!;

    internal void ChooseQuality(References references)
    {
        // A profile that is already there is kept, while QualityManager is set up again at each
        // call.
        if (DeviceProfilesManager.CurrentDeviceProfile is null)
            DeviceProfilesManager.Init(references);
        QualityManager.Init(references, DeviceProfilesManager, BenchmarkingController.IsBenchmarkMode);
    }

    /// <summary>The quality was chosen for the graphics card of the last start.</summary>
    private void ConfirmQuality()
    {
        if (Stage.Display is not OpeningWindow window || window.ConfirmCard())
            return;
        // Needed because ChooseQuality passes over Init while a profile is set, so the old card's
        // profile would stay.
        DeviceProfilesManager = new DeviceProfilesManager(Stage);
        ChooseQuality(World!.References);
    }

    private void CreatePresentation()
    {
        DeviceProfilesManager = new DeviceProfilesManager(Stage);
        QualityManager = new QualityManager(Stage);
        QualityManager.OnLowMemory += ReportLowMemory;
        // The clock is looked up at each call, so it needn't exist yet, and one that StartClock
        // puts in later is picked up.
        MaterialEffectsManager = new MaterialEffectsManager(AssetManager, () => TsNow.Now);
        // The ! marks check nothing at run time: the asset has to carry all five components read
        // below.
        var pipeline = Stage.Assets.Load<SceneObject>("RenderPipeline")!.Copy(Owner);
        ShaderVariantsController = pipeline.Get<ShaderVariantsController>()!;
        PostEffectController = pipeline.Get<PostEffectController>()!;
        OutlinePass = pipeline.Get<OutlineMaskRenderPass>()!;
        XRayPass = pipeline.Get<XRayRenderPass>()!;
        NavMeshPass = pipeline.Get<NavMeshRenderPass>()!;
        ShaderVariantsController.Init();
    }
}
