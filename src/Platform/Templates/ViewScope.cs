using Murvel.Platform.Objects;

namespace Murvel.Platform.Templates;

/// <summary>The view components of one object, to whose fields the ids below it belong.</summary>
internal sealed record ViewScope(SceneObject Owner, IReadOnlyList<Component> Views);
