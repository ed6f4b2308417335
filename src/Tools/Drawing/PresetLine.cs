namespace Murvel.Tools.Drawing;

/// <summary>Colours that lines for developers usually have, see <see cref="DebugDrawerGl.PresetColors"/>.</summary>
public enum PresetLine
{
    Red,
    Green,
    Blue,
    Cyan,
    Yellow,
    Magenta,
    White,
    Black,
    Gray,
}
