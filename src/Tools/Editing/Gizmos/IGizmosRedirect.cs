using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A view that is also drawn as selected when one of the primitives below it is.</summary>
public interface IGizmosRedirect
{
    void DrawSelectedSelf(Gizmos gizmos);
}
