/*
 * Changes either the alpha or the colour of a graphic and keeps the other; a new alpha is limited
 * to 0 to 1.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

public static class UiExtension
{
    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(Math.Clamp(alpha, 0, 1));

    public static void SetColorWithSaveAlpha(this Graphic graphic, Color color) => graphic.Color = color.WithAlpha(graphic.Color.A);
}
