/*
 * Applies an effect whose outcome is fixed in its settings and, if showUi is set, has the catch
 * system play the animation for the same outcome. The base has found the target and the type
 * before Apply is called.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stages a catch whose outcome is known.</summary>
public sealed class BrkApplyCatchingStatusEffect : TypedEffectTask
{
    public SharedBool successCatching = new() { Value = true };
    public SharedBool showUi = new() { Value = true };
    /// <summary>
    /// Goes only to the animation and has no part in the effect's settings.
    /// </summary>
    public SharedFloat catchChance = new() { Value = 0.5f };

    /// <summary>
    /// The two outcome flags are opposites: a successCatching of false sets ZeroChance to true.
    /// </summary>
    protected override void Apply(CharacterModel character, StatusEffectSettings settings)
    {
        (settings.Modifier, settings.Amount) = (1, 1);
        (settings.IsSuccessCatching, settings.ZeroChance) = (successCatching.Value, !successCatching.Value);
        character.StatusEffects.ApplyStatusEffect(settings);
        if (showUi.Value)
            Context.Player.Pets.CatchSystem.SimulateCatchingAnimation(character, catchChance.Value, successCatching.Value);
    }
}
