using Murvel.Client.Places;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>Names what belongs to the places where characters stand to use the object.</summary>
public sealed class EntryPointNames : SceneHelper
{
    [EditorCommand]
    public void RenameColliders() => Get<EntryPointContainer>()?.RenameColliders();
}
