/*
 * Shows the sign for the source's current marker id, as a plain icon, a template from the object
 * cache, or both. UpdateState first moves the present custom icon to a hiding slot, then fills the
 * freed slot; the Hide routine lets the old one play its farewell and releases it. At most one
 * icon arrives while one leaves, and their holder is active while either slot is filled.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The sign over a character who has something for the player: a quest, a talk, a wish.</summary>
public sealed class CharacterMarkerIconController : CharacterMarkerPart
{
    [Authored] private Image _icon;

    /// <summary>Holds the signs that have a template of their own.</summary>
    [Authored] private SceneObject _questItem;

    private CharacterMarkerCustomIconController? _customIcon;
    private CharacterMarkerCustomIconController? _hidingIcon;
    private Routine? _hideRoutine;

    private CharacterComponentMarkerController Source => Marker.Character.CharacterMarker;

    protected override void OnInit() => Listen(Source, nameof(Source.OnChanged), UpdateState);

    protected override void OnDispose()
    {
        // Must stop first, or the routine could later release an icon that belongs to the marker's
        // next character.
        _hideRoutine?.Stop();
        Release(ref _hidingIcon);
        Release(ref _customIcon);
    }

    protected override void UpdateState()
    {
        // Has to run before _customIcon is set below, or the old icon would be lost without a
        // release.
        HideCustomIcon();
        var view = IsVisible && Source.CurrentMarkerId is { Length: > 0 } id ? References.CharacterMarkerViews[id] : null;
        _icon.ShowSprite(view?.Icon);
        if (view is { Prefab.Length: > 0 })
        {
            _customIcon = Manager.CacheManager.TakeByPath<CharacterMarkerCustomIconController>(view.Prefab, _questItem);
            _customIcon?.Show(Manager, view.Icon, Model);
        }
        UpdateQuestItemState();
    }

    private void HideCustomIcon()
    {
        if (_customIcon is null)
            return;
        // A farewell still under way is cut short, since there is only one hiding slot.
        _hideRoutine?.Stop();
        Release(ref _hidingIcon);
        (_hidingIcon, _customIcon) = (_customIcon, null);
        _hideRoutine = Manager.Run(Hide(_hidingIcon));
    }

    private IEnumerator Hide(CharacterMarkerCustomIconController icon)
    {
        if (icon.GetHideDuration() is > 0 and var seconds)
        {
            icon.PlayHide();
            yield return Wait.Seconds(seconds);
        }
        Release(ref _hidingIcon);
    }

    /// <summary>
    /// Works on the field itself, so that no slot keeps an icon that has been disposed; an empty
    /// slot does no harm.
    /// </summary>
    private void Release(ref CharacterMarkerCustomIconController? icon)
    {
        icon?.Dispose();
        icon = null;
        UpdateQuestItemState();
    }

    private void UpdateQuestItemState() => _questItem.SetActive(_customIcon is not null || _hidingIcon is not null);
}
