/*
 * Keeps one tool for a character and turns a gathering command into an animator trigger, effects
 * and sounds. PrepareTool swaps the tool and leaves it hidden; the hub shows it later through
 * ActivateTool. Gather picks the movement from the tool's container and starts it through
 * LowLevel, and the clip's events then come back to play the hit sound and hit effect. Drill and
 * vacuum effects are ended by StopContinuousGather or StopOrAbortContinuousGatherFx.
 */
using Murvel.Client.Places;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using ToolWorkAnimation = Murvel.Client.Characters.ToolContainer.ToolWorkAnimation;

namespace Murvel.Client.Characters;

/// <summary>Holds a skeleton's tool, and plays the work with it or with bare hands.</summary>
public sealed class GatherAnimationController : AnimationSubController
{
    private const string Hatchet = "ActionGatherHatchet";
    private const string Pickaxe = "ActionGatherPickaxe";
    private const string StopContinuous = "StopContinuousGather";

    private ToolDescription? _toolDescription;
    private float _gatherSpeed = 1;

    /// <summary>Heard in place of the tool's own sounds.</summary>
    [NotAuthored]
    public IReadOnlyList<AudioView>? ToolHitSfxOverride { get; set; }

    /// <summary>The address of an effect that is shown in place of the tool's own.</summary>
    [NotAuthored]
    public string? TargetBuildingHitFxOverride { get; set; }

    [NotAuthored]
    public EquipmentController? CurrentTool { get; private set; }

    /// <summary>
    /// Null with bare hands: the effect calls below then do nothing, and Gather falls back to
    /// picking up.
    /// </summary>
    private ToolContainer? Tool => CurrentTool?.ToolContainer;

    /// <summary>Takes out a tool, or with none puts it away.</summary>
    public void PrepareTool(ToolDescription? toolDescription, GameCharacterController? characterController)
    {
        // Compares descriptions, so asking again for the same tool keeps the item, and asking for
        // none twice does nothing.
        if (toolDescription == _toolDescription)
            return;
        PutAway(ActiveEquipment.Tool);
        CurrentTool?.Dispose();
        _toolDescription = toolDescription;
        CurrentTool = TakeItem(toolDescription?.PrefabCommonId, characterController, "ShadowCasterDynamic");
        // A fresh tool starts hidden; SwitchEquipment on the hub shows it when an action wants a
        // tool.
        ActivateTool(false);
    }

    public void SetGatherSpeed(float gatherSpeed) => _gatherSpeed = gatherSpeed;

    public void Gather(LocationResourceController? resource)
    {
        // Without a tool the value is null and lands in the last case. Dynamite plays at speed 1
        // whatever the gather speed.
        var (trigger, speed) = Tool?.WorkAnimation switch
        {
            ToolWorkAnimation.Hatchet => (Hatchet, _gatherSpeed),
            ToolWorkAnimation.Pickaxe => (Pickaxe, _gatherSpeed),
            ToolWorkAnimation.Dynamite => ("ActionUseContainer", 1),
            ToolWorkAnimation.VacuumCleaner => ("ActionGatherVacuum", _gatherSpeed),
            ToolWorkAnimation.Drill => ("ActionGatherDrill", _gatherSpeed),
            _ => ("ActionPickObject", _gatherSpeed),
        };
        // StartBuiltInAction takes back the general stop but not this one, so a stop left over
        // from earlier work could end the new one.
        Body.ResetTrigger(StopContinuous);
        LowLevel.StartBuiltInAction(trigger, 0, speed);
        if (resource is not null)
            Tool?.VacuumCleanerEffect?.PlaySuctionVfx(
                resource.Transform.Position, resource.Container.VacuumCleanerEffectColor ?? Color.Black);
        Tool?.DrillEffect?.PlayDrillFx();
    }

    /// <summary>Ends the work of a drill or a pump. A creature that picks something up has neither, nor a movement for it.</summary>
    public void StopContinuousGather()
    {
        if (Tool is not null)
            Body.SetTrigger(StopContinuous);
        StopOrAbortContinuousGatherFx();
    }

    public void StopOrAbortContinuousGatherFx()
    {
        Tool?.VacuumCleanerEffect?.StopSuctionVfx();
        Tool?.DrillEffect?.StopDrillFx();
    }

    /// <summary>Ends a swing whose tool has broken.</summary>
    public void GatherFailed()
    {
        // Drills, vacuums and bare hands are left alone here, as their triggers match neither
        // swing.
        if (LowLevel.LastActionTrigger == Animator.Hash(Hatchet) || LowLevel.LastActionTrigger == Animator.Hash(Pickaxe))
            LowLevel.StopCurrentActionGently();
    }

    public void BreakTool() => Tool?.ToolBreakFx?.Spawn();

    public void ActivateTool(bool active) => Tool?.ToolObject.SetActive(active);

    public void UpdateToolControllers() => Tool?.VacuumCleanerEffect?.ManualLateUpdate();

    public void AnimCb_PlayToolSfx()
    {
        var sounds = ToolHitSfxOverride is { Count: > 0 } ? ToolHitSfxOverride : _toolDescription?.SoundGathering;
        // A tool is needed even when the override supplies the sounds, because they play at its
        // transform. An empty override counts as none.
        if (Tool is not null && sounds is { Count: > 0 })
            Manager?.SoundManager.PlaySound(sounds[Stage.Random.Range(0, sounds.Count)], Tool.Transform, is3D: true, immediate: true);
    }

    public void AnimCb_PlayToolFx()
    {
        // The override needs both an address and a tool with a spawner for it; if either is
        // missing, the tool's own effect is spawned.
        if (string.IsNullOrEmpty(TargetBuildingHitFxOverride) || Tool?.ToolWorkFxOverride is not { } spawner)
        {
            Tool?.ToolWorkFx?.Spawn();
            return;
        }
        spawner.SpawnArgs = spawner.SpawnArgs with { PrefabPath = TargetBuildingHitFxOverride };
        spawner.Spawn();
    }
}
