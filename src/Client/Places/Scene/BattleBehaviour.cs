using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Base of the plain objects that tie one feature to a scene, from their creation until they are disposed with it.</summary>
public abstract class BattleBehaviour(BattleController battle)
{
    private readonly Subscriptions _subscriptions = new();

    protected BattleController Battle { get; } = battle;

    protected GameManager Manager => Battle.Manager;

    protected World World => Battle.World;

    protected Player Player => World.Player;

    protected CharacterModel PlayerModel => Player.Character;

    public virtual void Dispose() => _subscriptions.End();

    /// <inheritdoc cref="Subscriptions.Add"/>
    protected void Listen(object? source, string eventName, Delegate listener) => _subscriptions.Add(source, eventName, listener);

    /// <param name="text">Translated already; an empty one shows nothing.</param>
    /// <param name="type">Its tone.</param>
    /// <param name="limited">It is left out while the same notice is still fresh.</param>
    protected void Notify(string text, BattleUiNotifyHudType type = BattleUiNotifyHudType.Fail, bool limited = false)
    {
        if (text.Length > 0)
            Battle.BattleUiController.ShowHudNotify(text, type, limited: limited);
    }

    protected string NameOf(InventoryStackDescription item) => item.GetName(Player.BattlepassLevel).ToLocalized();
}
