using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The animations that trees may name, for those who write them.</summary>
[Authored]
public sealed class BehaviourDesignerAnimation
{
    public List<string> Animations { get; set; } = [];
}
