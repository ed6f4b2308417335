using System.Collections;
using Murvel.Client.Places;
using Murvel.Model.Core;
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

    protected override void OnAttach()
    {
        base.OnAttach();
        _icon = BuildingIconController.Take(BattleController, "@DovecoteIcon", Origin, HudOffset);
        WatchLetters();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (IsAttached)
            WatchLetters();
    }

    protected override void OnDispose() => _icon?.Dispose();

    /// <summary>Letters and the trader come by the clock.</summary>
    private void WatchLetters()
    {
        _checkLetterRoutine?.Stop();
        _checkLetterRoutine = Run(EverySecond());

        IEnumerator EverySecond()
        {
            while (true)
            {
                UpdateIcon();
                yield return Wait.Seconds(1);
            }
        }
    }

    private void UpdateIcon()
    {
        var letters = World.Player.DovecoteModel;
        var trader = World.GlobalMapMovement.Events.GetTraderEvent() is { IsVisible: true } visit ? visit : null;
        var count = letters.GetMessagesCount() + (trader is not null && !letters.TraderIsNotified(trader.StartTs) ? 1 : 0);
        var hasLetter = (count > 0 || trader is not null) && Building.Collection is not { IsCompleted: false };
        _icon?.SetVisible(hasLetter && IsUiElementsActive);
        _icon?.SetText(count > 0 ? count.ToStringLookup() : "");
        _minimapIconEmpty?.SetActive(!hasLetter);
        _minimapIconLetter?.SetActive(hasLetter);
    }
}
