namespace Murvel.Client.Characters.Generator;

/// <summary>A rigid part on a skeleton.</summary>
public sealed record AdditionalSimpleContainer(Transform ObjectTransform, List<Renderer> Renderers);
