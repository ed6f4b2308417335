/*
 * Answers what the player can do with the character: which use action applies, whether it can be
 * used at all, and whether it may be attacked. The answers are worked out from the model and the
 * world on every call, so they follow death, taming and quests without being refreshed. Only the
 * use sprite and the interact switch are stored here.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <content>The character as something that the player can use, loot or attack.</content>
public sealed partial class GameCharacterController : IUseTargetBehaviorDesignerConsumer, IUseTargetController, ILootableController
{
    /// <summary>
    /// Switches off just the ordinary use of a living character; taming and the dead body's own
    /// check ignore it.
    /// </summary>
    private bool _useInteractEnabled = true;

    /// <summary>Picks what happens when the player uses the character.</summary>
    public string ControllerTag
    {
        // The first match wins: death comes before a conversation, that before a quest to finish,
        // and that before the cost of relations, which gives "defend". The view's own tag is the
        // fallback.
        get
        {
            if (IsDisposed)
                return "";

            if (Model.IsDead)
                return AvatarView.DeathControllerTag;

            if (World.Conversations.GetAvailableForAvatarView(AvatarView, World.Player) is not null)
                return "conversation";

            if (World.QuestSystem.HasQuestToFinishForAvatarView(AvatarView.Id))
                return "finish_quest";

            return Model.Taming.MobRelationCost != 0 ? "defend" : AvatarView.UseControllerTag;
        }
    }

    public string UseTargetId => Model.AvatarId;

    public EntryPointContainer? EntryPointContainer => CharacterContainer.EntryPointContainer;

    public IInventories Loot => Model.Inventories;

    /// <summary>
    /// Its belongings can be looted only once it is dead.
    /// </summary>
    public bool IsUnlocked => Model.IsDead;

    public int UseSprite { get; private set; }

    public string? UseSpritePath { get; private set; }

    public void SetUseSprite(int sprite) => UseSprite = sprite;

    public void SetUseSpritePath(string? path) => UseSpritePath = path;

    public void SetUseInteract(bool enabled) => _useInteractEnabled = enabled;

    public bool CheckUse()
    {
        if (!_inited || IsDisposed)
            return false;

        if (Model.IsDead)
            return Model.DeadCheckUse();

        // Two ways to be usable while alive: the player can tame it and it isn't in mob stealth,
        // or ordinary use is on and the view has a tag other than "character".
        return (World.Player.Character.Taming.CanTame(Model) && !Model.States.MobStealth.Activated)
            || (_useInteractEnabled && AvatarView.UseControllerTag is not ("" or "character"));
    }

    /// <summary>Whether the player may treat the character as an enemy.</summary>
    public bool CheckEnemyAttack()
    {
        if (IsDisposed || Model.IsDead || Model.Immortal.IsImmortal || Model.States.MobStealth.Activated)
            return false;

        var player = World.Player.Character;
        if (player.GetRelationTo(Model).Attitude == Attitude.Friendly || player.Taming.IsCharacterDefender(Model))
            return false;

        // The arena has enemies waiting behind its walls.
        var paths = GameManager.PathfindingManager;
        // Outside a wave this is true at once. During one, the path check from player to target
        // decides, and it comes last, after the cheaper checks.
        return !World.Player.CanyonChallengeModel.IsWaveActive
            || paths.CorrectCandidatePosition(player.Position, Model.Position, 0.4f, out _, paths.Passabilities.AllyAreaMask);
    }
}
