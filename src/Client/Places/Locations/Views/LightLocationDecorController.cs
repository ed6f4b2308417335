/*
 * Runs the base decor's Init, then copies colour and range from the layout's item onto the
 * authored light.
 */
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor whose light has the colour and range that the layout gives it.</summary>
public sealed class LightLocationDecorController : LocationDecorController
{
    [Authored] private PointLight _light;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        // An item of another type, or null, leaves the light with the colour and range of its
        // template.
        if (genItem is LightGenItem light)
            (_light.Color, _light.Range) = (new Color(light.Color.X, light.Color.Y, light.Color.Z), light.Range);
    }
}
