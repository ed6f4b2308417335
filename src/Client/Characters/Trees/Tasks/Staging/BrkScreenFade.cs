/*
 * Picks one of three decor views by mode and creates it at the player's position; that object is
 * the fade.
 */
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Characters;

/// <summary>Fades the screen in, out, or both.</summary>
public sealed class BrkScreenFade : InstantAction
{
    public FadeMode mode;

    public enum FadeMode
    {
        FadeIn,
        FadeOut,
        FadeInAndOut,
    }

    protected override bool Try()
    {
        var view = mode switch
        {
            FadeMode.FadeIn => "brk2_fade_in_cutscene",
            FadeMode.FadeInAndOut => "brk2_fade_in_out_cutscene",
            _ => "brk2_fade_out_cutscene",
        };
        // Success means that the object was created, not that the fade is over.
        return Context.LocationController.CreateLocationDecorObject(
            view, Context.Player.Character.Position, Angles.FromEuler(0, 1, 0)) is not null;
    }
}
