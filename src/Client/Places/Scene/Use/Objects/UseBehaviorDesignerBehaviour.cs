/*
 * Passes the use on to the owner's UseBehaviour command, and takes picture and sprite path from
 * the target if it is an IUseTargetBehaviorDesignerConsumer.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Leaves the use to the target's behaviour tree.</summary>
[TypeKey<UseBehaviorBase>("behavior_designer")]
public sealed class UseBehaviorDesignerBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    /// <summary>
    /// The cast checks nothing, so a value without a member in UseSprites passes through as it is.
    /// </summary>
    public override UseSprites GetPicture(IUseTargetController target) =>
        target is IUseTargetBehaviorDesignerConsumer scripted ? (UseSprites)scripted.UseSprite : UseSprites.DefaultSprite;

    public override string? GetSprite(IUseTargetController target) => (target as IUseTargetBehaviorDesignerConsumer)?.UseSpritePath;

    public override bool IsSingleTap() => false;

    protected override void Action(IUseTargetController target) => Owner.Command.UseBehaviour(target, isPlayer: true, CommandLock, null);
}
