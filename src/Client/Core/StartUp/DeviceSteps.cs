/*
 * Checks the disk, shows the loading screen, brings up the factories, the sound and the windows,
 * and puts the licence before the player. StartUpGraph gives each method to a step and sets their
 * order. A method reports success by calling Finish on its step or by handing Finish on as a
 * callback, and a step left unfinished holds back those that depend on it.
 */
using System.Runtime.InteropServices;
using Murvel.Model.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>The steps that need no server.</summary>
internal sealed class DeviceSteps(GameManager game)
{
    /// <summary>A disk that can't be written ends the start here, before anything could be lost.</summary>
    public void TestDisk(AsyncValue step)
    {
        var folder = game.Stage.Folders.Persistent;
        TaskUtils.Run(game.Settings.Development, () =>
        {
            try
            {
                LocalSaveSystem.TestDiskReadWriteVolume(folder);
                step.Finish();
            }
            catch (Exception e)
            {
                // The step isn't finished here, so GetStarting and the steps behind it don't run.
                game.Stage.Log.Exception(new TestDiskReadWriteException(e.Message, e));
            }
        });
    }

    public void Start(AsyncValue step)
    {
        game.StartLoadingScreen();
        StartAssets.Prepare(game.Stage);
        step.Finish();
    }

    public void WarmUpShaders(AsyncValue step) => game.ShaderVariantsController.WarmUpProgressive(step.Finish);

    public void InitGame(AsyncValue step)
    {
        var (log, settings) = (game.Stage.Log, game.Settings);
        log.Info(
            $"build {settings.BuildVersion} ({settings.BuildNumber}), {RuntimeInformation.OSDescription}, " +
            $"{settings.ConfiguredSocialType}, {(game.Stage.Display is null ? "no display" : "OpenGL")}, {DateTime.UtcNow:u}");
        log.Info("GameRuntimePlatform.CurrentPlatform = " + GameRuntimePlatform.CurrentPlatform);
        log.Info("init");
        log.Info("FactoryManager.Init");
        // The property is read for its effect; the value is dropped.
        _ = FactoryManager.Factory;
        log.Info("SoundManager.Init");
        game.SoundManager.Init(game);
        log.Info("UiManager.Init");
        game.UiManager.Init(game);
        step.Finish();
    }

    /// <summary>
    /// GetRequestManager depends on this step, so the requests wait until the dialog calls Finish.
    /// </summary>
    public void ShowLicense(AsyncValue step)
    {
        game.Stage.Log.Info("ShowLicenseDialog");
        if (game.BenchmarkingController.IsBenchmarkMode)
            step.Finish();
        else
            game.LicenseDialog.Init(game, step.Finish);
    }
}
