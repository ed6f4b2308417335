/*
 * Chooses the address of a minimap icon for a character and keeps at most one pooled object for
 * it. Init subscribes to what can alter the choice, and those events lead to UpdateMinimapIcon.
 * That takes the override if one is set, otherwise the result of Choose, and Show swaps the object
 * only when the address differs. Dispose gives the object back by showing the empty address.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Shows the one minimap icon that fits a character now, as a pooled object on it.</summary>
public sealed class CharacterMinimapIconGroup
{
    private readonly Subscriptions _subscriptions = new();
    /// <summary>
    /// Null before Init and after Dispose, when updates do nothing. An override set before Init is
    /// kept and takes effect in the update that ends Init.
    /// </summary>
    private GameCharacterController? _character;
    private SceneObject? _icon;
    private string? _override;

    /// <summary>The address of the icon's template; empty for none.</summary>
    public string CurrentIconId { get; private set; } = "";

    public void Init(GameCharacterController character)
    {
        _character = character;
        var model = character.Model;
        _subscriptions.Add(character.CharacterMarker, nameof(character.CharacterMarker.OnChanged), UpdateMinimapIcon);
        _subscriptions.Add(model, nameof(model.OnDeath), UpdateMinimapIcon);
        _subscriptions.Add(model, nameof(model.OnRevive), UpdateMinimapIcon);
        _subscriptions.Add(model, nameof(model.OnCorpseLooted), UpdateMinimapIcon);
        _subscriptions.Add(model, nameof(model.OnChangeBehaviourRelation), UpdateMinimapIcon);
        _subscriptions.Add(model, nameof(model.OnMakeDrop), (CharacterModel _) => UpdateMinimapIcon());
        _subscriptions.Add(model.Taming, nameof(model.Taming.OnChange), UpdateMinimapIcon);
        _subscriptions.Add(model.States.MobStealth, nameof(State.Changed), (State _) => UpdateMinimapIcon());
        _subscriptions.Add(model.States.Agro, nameof(State.Changed), (State _) => UpdateMinimapIcon());
        UpdateMinimapIcon();
    }

    /// <summary>Null or empty brings the ordinary icon back.</summary>
    public void SetMinimapIconOverride(string? iconId)
    {
        _override = iconId;
        UpdateMinimapIcon();
    }

    public void UpdateMinimapIcon()
    {
        if (_character is not null)
            Show(_character, string.IsNullOrEmpty(_override) ? Choose(_character) : _override);
    }

    public void Dispose()
    {
        _subscriptions.End();
        // Has to happen while the character is still known, because Show returns the icon through
        // its stage.
        if (_character is not null)
            Show(_character, "");

        _character = null;
    }

    /// <summary>
    /// The order is the priority: death hides every living state, stealth hides even a quest
    /// marker, and a marker comes before the defender and relation icons.
    /// </summary>
    private static string Choose(GameCharacterController character)
    {
        var (model, player, icons) = (character.Model, character.World.Player.Character, character.AvatarView.MinimapView);
        var attitude = model.GetRelationTo(player).Attitude;
        if (model.IsDead)
        {
            // A body counts as having loot if its inventory check passes or if it has a trigger
            // entity that is not armed; a missing entity does not count.
            var hasLoot = model.CheckInventory() || character.CharacterContainer.TriggerEntity is { IsArmed: false };
            return !hasLoot ? ""
                : model.IsCorpseLooted && icons.LootOpened.Length > 0 ? icons.LootOpened
                : ByAttitude(attitude, icons.RelationEnemyLoot, icons.RelationNeutralLoot, icons.RelationAllyLoot);
        }

        if (model.States.MobStealth.Activated)
            return "";

        // A marker whose view is unknown or has no minimap icon falls through to the ordinary
        // icons.
        if (character.CharacterMarker is { HasMarkers: true, CurrentMarkerId: { } id }
            && character.References.CharacterMarkerViews.GetValueOrDefault(id) is { MinimapIcon.Length: > 0 } marker)
            return marker.MinimapIcon;

        if (model.IsPet || model.Taming.IsDefendingCharacter(player))
            return icons.Defender;

        // Agro shows the enemy icon whatever the attitude, so a neutral creature that turns on
        // someone changes its icon.
        return model.States.Agro.Activated
            ? icons.RelationEnemy
            : ByAttitude(attitude, icons.RelationEnemy, icons.RelationNeutral, icons.RelationAlly);
    }

    private static string ByAttitude(Attitude attitude, string enemy, string neutral, string ally) =>
        attitude == Attitude.Aggressive ? enemy : attitude == Attitude.Friendly ? ally : neutral;

    private void Show(GameCharacterController character, string iconId)
    {
        // The address is stored even when its template fails to load, so the same failure is not
        // retried or logged again until another address has been shown.
        if (iconId == CurrentIconId)
            return;

        if (_icon.Alive())
            character.Stage.Pools.Return(_icon);

        // The entity's object stays with the body when that falls.
        var holder = character.CharacterContainer.TriggerEntity?.Owner ?? character.Owner;
        (CurrentIconId, _icon) = (iconId, iconId.Length > 0 ? character.GameManager.CacheManager.TakeObjectByPath(iconId, holder) : null);
        if (iconId.Length > 0 && _icon is null)
            character.Stage.Log.Error($"Failed minimap icon <{iconId}> loading. msg:no template, stack:{Environment.StackTrace}", character);
    }
}
