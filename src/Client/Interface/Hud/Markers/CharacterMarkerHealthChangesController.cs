/*
 * Turns health events into rising numbers. ReceiveHealthChanged handles changed amounts and
 * ReceiveHit handles hits with damage below 1; both end in ShowHpHud, which adds the details of
 * the hit and picks the player's numbers or the others'.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets a number rise for each change of a character's health, and a word for a hit that does nothing.</summary>
public sealed class CharacterMarkerHealthChangesController : CharacterMarkerPart, ICharacterEventSpecHealthChanges
{
    [Authored] private CanvasGroup _canvasGroup;

    /// <summary>A hit is reported twice, before and after it is applied; this tells the second report.</summary>
    private int _lastHealthValue;

    private bool IsShown => IsVisible && Marker.IsVisibleOnScreen;

    public void ReceiveHealthChanged(double oldHealth, double newHealth, HitParams hit)
    {
        // Whole numbers are compared: a fall from 50 to 42.6 stores 42, so a second report of 42.6
        // stops here.
        if (!IsShown || (int)newHealth == _lastHealthValue)
            return;
        // A blow from 10 to -5 stores 0, so a following report of 0 is dropped too.
        _lastHealthValue = Math.Max(0, (int)newHealth);
        // The difference loses its fraction, so 42.6 to 43.1 gives 0 and shows nothing. A shift
        // caused by a new health maximum shows nothing either.
        if ((int)(newHealth - oldHealth) is not 0 and var difference && !Model.Stats.Health.IsUpdatingHealthMaximum)
            ShowHpHud(hit, new HpHudParams { Amount = Math.Abs(difference), IsHeal = difference > 0, IsCritical = hit.IsCritical });
    }

    public void ReceiveHit(HitParams hit)
    {
        if (hit.Damage < 1)
            ShowHpHud(hit, new HpHudParams { IsDodge = hit.IsMiss });
    }

    /// <summary>
    /// OnInit calls this too, so that the filter starts from this character's health.
    /// </summary>
    public void ReceiveRevive() => _lastHealthValue = Model.Stats.Health.Amount;

    protected override void OnInit()
    {
        Model.EventDispatcher.Register(this);
        ReceiveRevive();
    }

    protected override void OnDispose()
    {
        Model.EventDispatcher.Unregister(this);
        // Runs backwards, because disposing a child may take it out of the list.
        for (var i = Owner.Children.Count - 1; i >= 0; i--)
            Owner.Children[i].Get<UiHpHudController>()?.Dispose();
    }

    protected override void UpdateState() => _canvasGroup.Alpha = IsVisible ? 1 : 0;

    private void ShowHpHud(in HitParams hit, HpHudParams change)
    {
        if (!IsShown)
            return;
        var markers = BattleUi.Container.CharacterMarkers;
        change = change with
        {
            IsReflect = hit.IsReflect,
            IsEffective = hit.IsEffective,
            DefenceElement = Model.AvatarDescription.Element,
        };
        (Model.IsPlayer ? markers.PlayerNumbers : markers.OtherNumbers).TryShow(Manager, Owner, change);
    }
}
