using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Characters;

/// <summary>A rigid part on a skeleton.</summary>
public sealed record AdditionalSimpleContainer(Transform ObjectTransform, List<Renderer> Renderers);
