using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>What kind of place a location is: home, the arena, or a diamond whose colour tells how hard it is.</summary>
public sealed class NavigationMapLocationMarkerIcon : ControllerBase
{
    [Authored] private SceneObject _rombRoot;
    [Authored] private SceneObject _homeRoot;
    [Authored] private SceneObject _arenaRoot;
    [Authored] private Image _rombIcon;
    [Authored] private Color _greenColor;
    [Authored] private Color _yellowColor;
    [Authored] private Color _redColor;

    public void SetLocation(GlobalMapLocationDescription location, bool isHome, bool isArena)
    {
        _homeRoot.SetActive(isHome);
        _arenaRoot.SetActive(isArena && !isHome);
        _rombRoot.SetActive(!isHome && !isArena);
        if (!isHome && !isArena)
            SetColor(location.DifficultyColor);
    }

    /// <param name="color">"green", "yellow" or "red"; any other changes nothing.</param>
    public void SetColor(string color) => _rombIcon.Color = color switch
    {
        "green" => _greenColor,
        "yellow" => _yellowColor,
        "red" => _redColor,
        _ => _rombIcon.Color,
    };
}
