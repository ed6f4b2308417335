/*
 * Applies the builtin Rage effect once and does not wait for it to end. The modifiers have fixed
 * places in the settings: dmgModifier first, defModifier second, speedModifier third.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Enrages a character.</summary>
public sealed class BrkApplyRageStatusEffect : InstantAction
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedFloat dmgModifier = new();
    public SharedFloat defModifier = new();
    /// <summary>
    /// Narrowed to a float when it goes into the settings.
    /// </summary>
    public SharedDouble speedModifier = new();
    public SharedDouble duration = new();

    /// <summary>
    /// Succeeds only if an effect comes back, so an empty target and a null result both fail.
    /// </summary>
    protected override bool Try() => target.Unwrap?.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
    {
        TypeDescription = Context.References.BuiltinStatusEffectTypes.Rage,
        Duration = duration.Value,
        Modifier = dmgModifier.Value,
        SecondaryModifier = defModifier.Value,
        ThirdModifier = (float)speedModifier.Value,
    }) is not null;
}
