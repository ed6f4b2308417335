using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a decor object another icon on the minimap, or its own again.</summary>
public sealed class BrkDecorSetMinimapIconOverride : InstantAction
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedString iconId = new();
    public SharedBool restoreOriginalIcon = new();

    protected override bool Try()
    {
        if (owner.Unwrap is not LocationDecorController decor)
            return false;
        if (restoreOriginalIcon.Value)
            decor.RestoreOriginalMinimapIcon();
        else
            decor.OverrideMinimapIcon(iconId.Text());
        return true;
    }
}
