/*
 * Checks which quality level and frame target a device gets, how a player's own choice is kept,
 * and how a change of level reaches the parts that draw. Start builds new managers over the one
 * stage of the running test, profiles first because the quality manager is initialised with them.
 * What a second start still knows must therefore have come through that stage. The last test uses
 * a windowed game instead, where two setters listen to the same manager.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Interface;

public sealed class QualityTests
{
    private readonly Stage _stage = new();

    /// <summary>
    /// Rows one and two differ only in the battery: Charging turns Ultra into High. Memory of 6000
    /// gives Medium, and the two software renderers get Low at 30 fps in spite of 32000 memory.
    /// </summary>
    [Theory]
    [InlineData(32000, "A card", BatteryStatus.Unknown, QualityType.Ultra, 60)]
    [InlineData(32000, "A card", BatteryStatus.Charging, QualityType.High, 60)]
    [InlineData(6000, "A card", BatteryStatus.Unknown, QualityType.Medium, 60)]
    [InlineData(32000, "llvmpipe (LLVM 15.0.7, 256 bits)", BatteryStatus.Full, QualityType.Low, 30)]
    [InlineData(32000, "Microsoft Basic Render Driver", BatteryStatus.Unknown, QualityType.Low, 30)]
    public void AFirstStartTakesWhatSuitsTheDevice(int memory, string gpu, BatteryStatus battery, QualityType level, int fps)
    {
        var quality = Start(new RawDeviceInfo { SystemMemorySize = memory, GraphicsDeviceName = gpu, BatteryStatus = battery });
        Assert.Equal((level, fps), (quality.CurrentQualityType, quality.TargetFps));
        Assert.Equal(level > QualityType.Low, _stage.Rendering.Globals.HasKeyword("_BRK_USE_ENGINE_SHADOW"));
        Assert.Equal(level >= QualityType.High, _stage.Rendering.SmoothEdges);
        // Low steps physics once per frame at its 30 fps; the levels above step every 0.02 s,
        // which is 50 times a second and not tied to their 60 fps.
        Assert.Equal(level > QualityType.Low ? 0.02f : 1f / 30, _stage.Physics.StepSeconds);
    }

    [Fact]
    public void TheChoiceOfThePlayerHoldsUntilTheDeviceChanges()
    {
        var strong = new RawDeviceInfo { SystemMemorySize = 32000 };
        var first = Start(strong);
        first.Setup(-1);
        // Neither value is one a player could sensibly pick: after the next start, -1 reads back
        // as Low and 500 as 120.
        first.SetupTargetFps(500);
        var second = Start(strong);
        Assert.Equal((QualityType.Low, 120), (second.CurrentQualityType, second.TargetFps));
        // Only the memory differs, yet that makes it another device: the stored Low and 120 give
        // way to the Medium and 60 that 6000 gets on a first start.
        var third = Start(strong with { SystemMemorySize = 6000 });
        Assert.Equal((QualityType.Medium, 60), (third.CurrentQualityType, third.TargetFps));
    }

    [Fact]
    public void OneSetterThatLeavesDoesNotDisturbTheOthers()
    {
        using var windows = new WindowStage();
        var (game, camera) = (windows.Game, new SceneObject(windows.Stage, "eye").Add<Camera>());
        game.DeviceProfilesManager.Init(TestContent.References);
        game.QualityManager.Init(TestContent.References, game.DeviceProfilesManager);
        game.PostEffectController.Init(game);
        game.PostEffectController.SetupCamera(camera);
        var other = game.Owner.Add<CountingSetter>();
        other.Init(game);

        game.QualityManager.Setup((int)QualityType.High);
        Assert.Single(camera.Passes);
        // Disposed between the two changes, so its count must stay at 1, while the post effect
        // controller still hears the second change and takes its pass off the camera.
        other.Dispose();
        game.QualityManager.Setup((int)QualityType.Low);
        Assert.Empty(camera.Passes);
        Assert.Equal(1, other.Changes);
    }

    private QualityManager Start(RawDeviceInfo device)
    {
        var profiles = new DeviceProfilesManager(_stage, device);
        profiles.Init(TestContent.References);
        var quality = new QualityManager(_stage);
        quality.Init(TestContent.References, profiles);
        return quality;
    }

    private sealed class CountingSetter : QualitySetter
    {
        public int Changes { get; private set; }

        protected override void OnQualityChangedHandler() => Changes++;
    }
}
