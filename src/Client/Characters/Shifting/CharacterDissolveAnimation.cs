/*
 * Fades a character through a material effect, one step per frame. Both public routines share Play
 * and differ only in how they turn the elapsed share of time into strength; Play applies the
 * effect first and removes it at the end.
 */
using System.Collections;
using Murvel.Client.Interface;

namespace Murvel.Client.Characters;

/// <summary>Routines that let a character vanish or appear through a material effect.</summary>
public static class CharacterDissolveAnimation
{
    public static IEnumerator DissolveOut(GameCharacterController controller, CharacterMaterialEffectSO effect, float seconds) =>
        Play(controller, effect, seconds, static share => share);

    /// <summary>
    /// Strength falls quickly at first: after a quarter of the time it is down to a half.
    /// </summary>
    public static IEnumerator MaterializeIn(GameCharacterController controller, CharacterMaterialEffectSO effect, float seconds) =>
        Play(controller, effect, seconds, static share => 1 - MathF.Sqrt(share));

    public static void ResetMaterial(GameCharacterController controller) => controller.Animation.MaterialController.RemoveMaterialEffect();

    private static IEnumerator Play(
        GameCharacterController controller, CharacterMaterialEffectSO effect, float seconds, Func<float, float> strength)
    {
        var materials = controller.Animation.MaterialController;
        materials.ApplyMaterialEffect(effect);
        for (var elapsed = 0f; elapsed < seconds; elapsed += controller.Stage.Time.Delta)
        {
            materials.ChangeMaterialEffectMiscPrams(strength(elapsed / seconds), effect.TakeCharacterPosition);
            yield return null;
        }

        // A routine stopped midway never gets here, so whoever stops it must call ResetMaterial.
        materials.RemoveMaterialEffect();
    }
}
