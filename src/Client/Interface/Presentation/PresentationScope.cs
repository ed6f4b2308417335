using Murvel.Client.Core;
using Murvel.Client.Places;

namespace Murvel.Client.Interface;

/// <summary>The systems of the open scene that are found without a reference. Each game of a process has its own.</summary>
internal sealed class PresentationScope
{
    public static PresentationScope Current => GameScope.Current.Presentation;

    public FxManager? Effects { get; set; }

    public List<FxCameraComponent> EffectCameras { get; } = [];

    public ShadowsSystem? Shadows { get; set; }

    public MinimapControllers Minimap { get; } = new();
}
