/*
 * Follows the status effect events of one character and shows them as icons under a common root.
 * An icon is free when its StatusEffectTypeSlot is null, and Find relies on that to look up both
 * taken and free ones. Adding, removing and death end in UpdateState, which hides the root when no
 * icon is taken.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The row of a character's status effects. Effects of one slot share an icon.</summary>
public sealed class CharacterMarkerStatusEffectsController : CharacterMarkerPart, ICharacterEventSpecStatusEffects
{
    private readonly List<CharacterMarkerStatusEffectIconController> _iconControllers = [];

    [Authored] private CharacterMarkerStatusEffectIconController _template;
    [Authored] private SceneObject _iconsRoot;

    public void ReceiveStatusEffectAdded(StatusEffect effect)
    {
        if (!IsVisible || Model.IsDead || ViewOf(effect.TypeDescription) is not { } view)
            return;
        // An effect whose slot is already shown takes over that icon; else a hidden one is reused,
        // and only then a copy is made.
        var icon = Find(effect.TypeDescription.Slot) ?? Find(null);
        if (icon is null)
            _iconControllers.Add(icon = _template.Copy(_iconsRoot));
        icon.Setup(effect, view, World.TsNow);
        // The last place among the siblings, so the newest effect ends the row.
        icon.Owner.Index = _iconsRoot.Children.Count - 1;
        UpdateState();
    }

    public void ReceiveStatusEffectIncrementsApplied(StatusEffect effect) => Find(effect.TypeDescription.Slot)?.RefreshStartTs();

    public void ReceiveStatusEffectRemoved(StatusEffect effect)
    {
        Find(effect.TypeDescription.Slot)?.Hide();
        UpdateState();
    }

    public void ReceiveDeath()
    {
        foreach (var icon in _iconControllers)
            icon.Hide();
        UpdateState();
    }

    protected override void OnInit() => Model.EventDispatcher.Register(this);

    /// <summary>
    /// Hides the icons but keeps them in the list, as the marker can come back from the pool for
    /// another character.
    /// </summary>
    protected override void OnDispose()
    {
        Model.EventDispatcher.Unregister(this);
        ReceiveDeath();
    }

    protected override void UpdateState() =>
        _iconsRoot.SetActive(IsVisible && _iconControllers.Exists(static icon => icon.StatusEffectTypeSlot is not null));

    /// <summary>
    /// The &amp;&amp; binds before the ||: a legacy key rules out the icon for everyone,
    /// ShowCharacterMarkerNoPlayer only for the player.
    /// </summary>
    private CharacterMarkerView? ViewOf(StatusEffectTypeDescription type) =>
        type.LegacyCharacterMarkerKey.Length > 0 || type.ShowCharacterMarkerNoPlayer && Model.IsPlayer ? null : type.CharacterMarkerView;

    /// <param name="slot">None finds a hidden icon.</param>
    private CharacterMarkerStatusEffectIconController? Find(string? slot)
    {
        foreach (var icon in _iconControllers)
        {
            if (icon.StatusEffectTypeSlot == slot)
                return icon;
        }
        return null;
    }
}
