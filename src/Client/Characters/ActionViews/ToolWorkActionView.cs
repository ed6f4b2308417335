/*
 * Gives the tool views their common steps: Work sets the hands going, helpers tell the player of a
 * broken tool or a gain, and disposal ends the effects and the loop. Subclasses choose when to
 * call Work, and one that overrides OnDispose must call the base.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Client.Characters;

/// <summary>Base of the views of work with a tool or with bare hands.</summary>
public abstract class ToolWorkActionView<T>(GameCharacterController character) : CharacterActionView<T>(character) where T : CharacterAction
{
    protected const string ToolBreakSound = UiSounds.ToolBreak;

    protected GatherAnimationController Hands => Animation.GatherAnimationController;

    /// <param name="tool">None for bare hands.</param>
    protected void Work(ToolDescription? tool, float speed = 1, LocationResourceController? resource = null)
    {
        // Tool and speed are set first, so that they are in place when the gathering starts.
        Hands.PrepareTool(tool, Character);
        Hands.SetGatherSpeed(speed);
        Hands.Gather(resource);
    }

    /// <summary>
    /// The two factors multiply: a stat of 1.5 and a tool of 2 give 3.
    /// </summary>
    protected float SpeedWith(Tool tool) => (float)Model.Stats.GatheringSpeedModifier.Amount * tool.Description.SpeedModifier;

    protected void TellToolBroke() =>
        Battle.BattleUiController.ShowHudNotify("notify_tool_broken".ToLocalized(), BattleUiNotifyHudType.Fail, limited: true);

    /// <summary>
    /// The notice expects a total that includes the rest: 3 taken and 2 left are passed as 5 and 2.
    /// </summary>
    protected void TellGain(IInventoryStack stack, int taken, int rest) =>
        InventoryStackActionViewNotify.ShowNotify(Battle, stack.GetDescription(), taken + rest, rest);

    protected override void OnDispose()
    {
        Hands.StopOrAbortContinuousGatherFx();
        Animation.LowLevel.StopLoopUnlessContinued();
    }
}
