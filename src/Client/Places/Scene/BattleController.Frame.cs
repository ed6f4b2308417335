/*
 * Splits the recurring work in two. EngineBasedUpdate advances the player, the parts, the clock
 * and the physics by the simulated seconds it is handed; OnUpdate does the work of a rendered
 * frame and takes no time step.
 */
using Murvel.Client.Characters;
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <content>The order of a frame, and of a tick of the simulation.</content>
public sealed partial class BattleController
{
    /// <param name="dt">Seconds of the simulation.</param>
    internal void EngineBasedUpdate(double dt)
    {
        PartialCharactersController.EngineBasedUpdate(dt);
        PlayerController.EngineBasedUpdate(dt);
        Parts.ForEach(static (part, dt) => part.EngineBasedUpdate(dt), dt);
        Player.DayNightTime.AddTime(dt);
        World.GlobalMapMovement.Update();
        BattlePhysics?.Update(dt);
    }

    protected override void OnUpdate()
    {
        // Frames pass while Populate is still waiting, so nothing below runs until CompleteInit
        // has set Inited.
        if (!Inited)
            return;

        ProcessDeferredActions();
        BattleDialogsPresenter.Tick();
        Manager.BehaviorDesignerManager.SetRuntimeUnfocusedMode(Manager.GameSceneManager.IsLoading || HasDialogs());
        LocationController.Tick();
        Parts.ForEach(static part => part.OnFrame());
    }
}
