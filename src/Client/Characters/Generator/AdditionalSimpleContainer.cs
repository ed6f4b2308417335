using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Characters;

/// <summary>A part on a skeleton that isn't in its mesh: rigid, or of cloth.</summary>
public sealed record AdditionalSimpleContainer(Transform ObjectTransform, List<Renderer> Renderers);
