using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A view that is also drawn as selected when one of the primitives below it is.</summary>
public interface IGizmosRedirect
{
    /// <summary>Draws it if its object is the one that <see cref="GizmosSettings.Selected"/> tells.</summary>
    void DrawRedirected(Gizmos gizmos);
}
