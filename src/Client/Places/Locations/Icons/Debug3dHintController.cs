using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>For developers: a text that lies flat over something in the scene and runs along the screen.</summary>
public sealed class Debug3dHintController : ControllerBase
{
    /// <summary>Of the letters' square, in pixels of the picture.</summary>
    private const int LetterHeight = 48;

    private static readonly Material OverAll = new("unlit") { Blending = Blending.Alpha, DoubleSided = true, IgnoresDepth = true };

    [Authored] private SpriteRenderer _text;

    public void SetHintText(string text) =>
        (_text.Sprite, _text.Material) = (new Sprite(TextPicture.Draw(Stage.Ui.Fonts.Regular, text, LetterHeight)), OverAll);

    /// <param name="yaw">Of the thing that carries it, in degrees.</param>
    public void SetRotation(float yaw) => _text.Transform.LocalRotation = Angles.FromEuler(90, 45 - yaw, 0);
}
