using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>A conversation is open: this one, with this character and at this step, as far as they are named.</summary>
public sealed class BrkIsConversation : BrkConditional
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedString conversationId = new();
    public SharedBool checkStep = new();
    public SharedInt step = new();

    protected override bool Holds() =>
        Context.BattleController.BattleUiController.Container.ConversationController is { IsActive: true, Current: { } current } open
        && (owner.Unwrap is null || open.CurrentTarget is null || open.CurrentTarget.Model == owner.Unwrap)
        && (conversationId.IsEmpty() || conversationId.Value == current.Id)
        && (!checkStep.Value || step.Value == open.Step);
}
