/*
 * Writes a taken/capacity pair and switches colour and icon together when nothing is free.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>"12/20", which turns into a warning when all is taken.</summary>
public sealed class CapacityLabel : Component
{
    [Authored] private Text _text;
    [Authored] private Color _defaultColor;
    [Authored] private Color _warningColor;
    [Authored] private SceneObject _warningIcon;

    public void Show(int taken, int capacity)
    {
        _text.ShowFraction(taken, capacity);
        // 19 of 20 keeps the default colour; 20 of 20 and 21 of 20 warn, and so does 0 of 0.
        _text.Color = taken >= capacity ? _warningColor : _defaultColor;
        _warningIcon.SetActive(taken >= capacity);
    }
}
