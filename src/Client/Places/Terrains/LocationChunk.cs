using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>One square of the terrain. What lies on it is its child, and so scrolls along with it.</summary>
public sealed class LocationChunk(SceneObject obj, int x, int z, bool isBorder, bool isFrontier)
{
    private readonly List<Transform> _characters = [];

    public SceneObject Obj => obj;

    public Transform Transform => obj.Transform;

    public int X => x;

    public int Z => z;

    public bool IsBorder => isBorder;

    /// <summary>It is the last one before the border.</summary>
    public bool IsFrontier => isFrontier;

    /// <summary>By the type of the resource objects.</summary>
    public Dictionary<string, ResourcesChunk> ResourcesChunks { get; } = [];

    public MeshRenderer? Renderer { get; set; }

    public Mesh? GrassMesh { get; set; }

    /// <summary>Draws all objects of a type as one. Nothing happens for a type that the chunk hasn't.</summary>
    public void CombineResourceChunk(string resourceType)
    {
        if (!ResourcesChunks.TryGetValue(resourceType, out var resources))
            return;
        resources.CombineMesh(includeInactive: false);
        resources.Obj.SetActive(true);
    }

    public void AttachDeadCharacter(Transform character)
    {
        character.Owner.SetParent(obj);
        _characters.Add(character);
    }

    public void DetachCharacters()
    {
        foreach (var character in _characters)
        {
            // A body that was revived or pooled has another parent by now.
            if (character.Alive() && character.Owner.Parent == obj)
                character.Owner.SetParent(null);
        }
        _characters.Clear();
    }

    public void Dispose()
    {
        Renderer = null;
        DetachCharacters();
        obj.Destroy();
    }
}
