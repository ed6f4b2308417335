/*
 * Swings a tool at a resource and answers two events of the action: a hit, which ends the swing,
 * and a collection, which is told to the player alone. The overrides of hit effect and sound are
 * set before the work begins.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows one blow at a resource, and tells the player what it gave.</summary>
[TypeKey<IActionView>("gathering")]
public sealed class GatheringActionView(GameCharacterController character) : ToolWorkActionView<GatheringAction>(character)
{
    protected override void OnInit()
    {
        Listen(Action, nameof(Action.OnGatherHit), OnGatherHit);
        Listen(Action, nameof(Action.OnGatherCollect), OnGatherCollect);
    }

    protected override void OnStart()
    {
        if (Action.Tool is not { } tool)
            return;
        var resource = Battle.LocationController.GetResourceController(Action.Resource);
        Character.SetTargetHitOverrideFx(resource?.Container?.WeaponHitFxOverrideId);
        Character.SetToolHitOverrideSfx(Action.Resource.Description.HitSound is { } sound ? [sound] : null);
        // A tool whose SetTool is false is passed as none, so the hands are prepared as if bare,
        // yet its speed still counts.
        Work(tool.Description.SetTool ? tool.Description : null, SpeedWith(tool), resource);
        Character.EmitWaterSplash();
    }

    protected override void OnDispose()
    {
        Character.ClearToolHitOverrideSfx();
        base.OnDispose();
    }

    private void OnGatherHit(Tool tool)
    {
        // The notice is for the player's character only, while the break sound plays for any.
        if (tool.IsBroken)
        {
            if (Model.IsPlayer)
                TellToolBroke();
            Character.PlaySound(ToolBreakSound);
        }
        Character.ResourceGather(tool.IsBroken);
        Hands.StopContinuousGather();
    }

    private void OnGatherCollect(IRewardResult result)
    {
        if (Model.IsPlayer)
            GatheringActionViewNotify.Show(Battle, result);
    }
}
