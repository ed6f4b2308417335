using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Marks an object whose mesh collider <see cref="NavMeshGridOrganizerSettings"/> makes ground.</summary>
public sealed class NavMeshGridBakingMesh : Component;
