/*
 * Replaces a sprite's alpha and keeps its colour; the value isn't limited here.
 */
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

public static class SpriteAlphaExtension
{
    public static void SetAlpha(this SpriteRenderer sprite, float alpha) => sprite.Color = sprite.Color.WithAlpha(alpha);
}
