/*
 * Keeps the dovecote's floating icon and its two minimap icons in step with waiting letters and
 * the trader's visit. Letter changes, new map events, completion and the view being enabled again
 * lead to UpdateIcon, which restarts a single polling routine. That routine redraws through
 * ShowLetters once a second and ends when nothing is shown or expected. A later event starts it
 * anew.
 */
using System.Collections;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Counts the letters that wait, and the trader's visit until the player has heard of it.</summary>
public sealed class DovecoteBuildingController : CollectionBuildingController
{
    [Authored] private SceneObject? _minimapIconEmpty;
    [Authored] private SceneObject? _minimapIconLetter;

    private BuildingIconController? _icon;
    private Routine? _checkLetterRoutine;

    public override string ControllerTag => "dovecote";

    /// <summary>
    /// A dovecote without a collection counts as built.
    /// </summary>
    private bool IsBuilt => Building.Collection is not { IsCompleted: false };

    protected override void OnAttach()
    {
        base.OnAttach();
        _icon = BuildingIconController.Take(BattleController, "@DovecoteIcon", Origin, HudOffset);
        var (letters, events) = (World.Player.DovecoteModel, World.GlobalMapMovement.Events);
        Listen(letters, nameof(letters.OnChange), UpdateIcon);
        Listen(events, nameof(events.EventSpawned), (GlobalMapEvent _) => UpdateIcon());
        UpdateIcon();
    }

    protected override void OnCollectionIsCompleted()
    {
        base.OnCollectionIsCompleted();
        UpdateIcon();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (IsAttached)
            UpdateIcon();
    }

    protected override void OnDispose() => _icon?.Dispose();

    private void UpdateIcon()
    {
        // Stops the previous routine first; otherwise each event would add one more loop polling
        // beside the others.
        _checkLetterRoutine?.Stop();
        _checkLetterRoutine = Run(CheckLetters());
    }

    /// <summary>Letters come and the trader goes by the clock, so it looks again for as long as anything is here or on its way.</summary>
    private IEnumerator CheckLetters()
    {
        // ShowLetters stands first because it also does the drawing: the icons are refreshed at
        // least once, even if the loop ends at once. Scheduled messages keep the loop going just
        // when the dovecote is built.
        while (ShowLetters() || IsBuilt && World.Player.DovecoteModel.GetScheduledMessagesCount() > 0)
            yield return Wait.Seconds(1);
    }

    /// <returns>Whether there are any.</returns>
    private bool ShowLetters()
    {
        var letters = World.Player.DovecoteModel;
        var trader = World.GlobalMapMovement.Events.GetTraderEvent() is { IsVisible: true } visit ? visit : null;
        // Two letters and a trader the player has not heard of make 3. Once the trader is notified
        // of, the count falls back to 2.
        var count = letters.GetMessagesCount() + (trader is not null && !letters.TraderIsNotified(trader.StartTs) ? 1 : 0);
        var hasLetter = (count > 0 || trader is not null) && IsBuilt;
        _icon?.SetVisible(hasLetter && IsUiElementsActive);
        // With no letters and a trader already notified of, the icon stays visible but carries no
        // number.
        _icon?.SetText(count > 0 ? count.ToStringLookup() : "");
        _minimapIconEmpty?.SetActive(!hasLetter);
        _minimapIconLetter?.SetActive(hasLetter);
        return hasLetter;
    }
}
