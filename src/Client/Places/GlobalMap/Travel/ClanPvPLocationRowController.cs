/*
 * Draws a row whose level and completion a subclass works out and passes to the protected Setup.
 * Init must run first, because it collects the icons and remembers their colours, to which Setup
 * returns when a row is no longer complete.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>A line with as many icons as a level; it fades when there is nothing left to do about it.</summary>
public abstract class ClanPvPLocationRowController : ControllerBase
{
    [Authored] private float _completeAlpha = 0.4f;
    [Authored] private Text _label;
    [Authored] private SceneObject _levelsRoot;

    /// <summary>In place of icons at level 0.</summary>
    [Authored] private SceneObject _bar;
    [Authored] private Color _completeImageColor = Color.White;

    private List<Image> _levelImages = [];
    private Color _defaultTextColor;
    private Color _defaultImageColor;

    protected GameManager Manager { get; private set; } = null!;

    public void Init(GameManager manager)
    {
        Manager = manager;
        // Hidden icons are included, because Setup turns them on and off. The first one's colour
        // serves for all.
        _levelImages = _levelsRoot.Down<Image>(inactive: true);
        (_defaultTextColor, _defaultImageColor) = (_label.Color, _levelImages.Count > 0 ? _levelImages[0].Color : Color.White);
    }

    protected void Setup(bool isComplete, int level)
    {
        _label.Color = isComplete ? _defaultTextColor.WithAlpha(_completeAlpha) : _defaultTextColor;
        for (var i = 0; i < _levelImages.Count; i++)
        {
            // Level 2 with five icons shows the first two. A level above the number of icons shows
            // them all.
            _levelImages[i].Owner.SetActive(i < level);
            _levelImages[i].Color = isComplete ? _completeImageColor.WithAlpha(_completeAlpha) : _defaultImageColor;
        }

        _bar.SetActive(level == 0);
    }
}
