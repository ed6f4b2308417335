using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Characters;

/// <summary>Builds people's bodies from their parts. People who look alike share one mesh.</summary>
public sealed class CharacterGenerator(AssetManager assets)
{
    private const int MostCachedBodies = 32;
    private const int MaxVertices = 20000;

    private readonly SettingsContainer _settings = assets.Load<SettingsContainer>(SettingsContainer.Address) ?? new SettingsContainer();
    private readonly Dictionary<string, Mesh> _bodies = [];

    /// <summary>Tells in the log of bodies that are too fine to be drawn often.</summary>
    public bool WarnsAuthors { get; init; }

    public IReadOnlyList<Color> GetHairColors() => _settings.HairColors;

    public IReadOnlyList<Color> GetSkinColors() => _settings.SkinColors;

    /// <summary>Index 0 is the ordinary material and 1 the shiny one. A body that lacks it stays as it is.</summary>
    public static void ChangeMaterial(int materialIndex, CharacterSkeletonContainer skeleton)
    {
        if (materialIndex < skeleton.Materials.Length)
            skeleton.AnimatorController.MaterialController.ChangeOriginalBodyMaterial(skeleton.Materials[materialIndex]);
    }

    /// <summary>Replaces the skeleton's mesh and attachments. With <paramref name="ui"/>, attachments go on the windows' layer.</summary>
    public void Generate(
        IReadOnlyList<CustomizationPartDescription> bodyparts, CharacterSkeletonContainer skeleton, int hair, int skin, bool ui)
    {
        if (!skeleton.SupportsBodyPartsGeneration)
        {
            skeleton.Stage.Log.Warning(
                $"an attempt to generate bodyparts for a skeleteon `{skeleton.Owner.Name}` that doesn't support that", skeleton);
            return;
        }

        skeleton.ReleaseBodyparts();
        var paths = bodyparts.Select(part => part.Prefab).Where(path => path.Length > 0).ToList();
        var parts = new List<BodypartContainer>();
        foreach (var template in paths.Select(assets.Load<SceneObject>))
        {
            if (template?.Get<BodypartContainer>() is { } part)
            {
                parts.Add(part);
                if (part.ClothContainer is { } cloth)
                    Attach(skeleton, cloth.Owner, skeleton.Owner, ui);
            }

            if (template?.Get<EquipmentContrainer>() is { } rigid)
                Attach(skeleton, rigid, ui);
        }

        if (parts.Count == 0)
            return;

        // Trying on looks in a window makes many that are never worn again.
        if (_bodies.Count >= MostCachedBodies)
            _bodies.Clear();

        var key = $"{hair} {skin} {string.Join(' ', paths)}";
        if (!_bodies.TryGetValue(key, out var body))
            _bodies[key] = body = Humans.Assemble(MeshesOf(parts), Pick(_settings.SkinColors, skin), Pick(_settings.HairColors, hair));

        if (WarnsAuthors && body.VertexCount > MaxVertices)
        {
            skeleton.Stage.Log.Warning(
                $"a character mesh has too many vertices `{body.VertexCount}`. Call a technical artist", skeleton.MeshRenderer);
        }

        skeleton.MeshRenderer.Mesh = body;
        skeleton.MeshRenderer.Bind(skeleton.Owner);
    }

    public void Dispose() => _bodies.Clear();

    /// <summary>The chosen hair stays under a hat, where the hat leaves room for it.</summary>
    private static List<Mesh> MeshesOf(List<BodypartContainer> parts)
    {
        var hat = parts.Find(static part => BodyParts.IsHat(part.Owner.Name))?.Owner.Name;
        return [.. parts.SelectMany(part => hat is not null && BodyParts.HairUnder(hat, part.Owner.Name) is { } hair ? [hair] : part.Meshes)];
    }

    /// <summary>A save may hold a number that the palette lacks.</summary>
    private static Color Pick(Color[] palette, int index) => palette[index >= 0 && index < palette.Length ? index : 0];

    private static void Attach(CharacterSkeletonContainer skeleton, EquipmentContrainer template, bool ui)
    {
        if (skeleton.Skeleton.Find(template.Bone) is not { } bone)
        {
            skeleton.Stage.Log.Error("Addition base prefab can't snap to null bone", template);
            return;
        }

        Attach(skeleton, template.Owner, bone.Owner, ui);
    }

    private static void Attach(CharacterSkeletonContainer skeleton, SceneObject template, SceneObject parent, bool ui)
    {
        var all = skeleton.AllRenderers;
        var made = template.Copy(parent);
        var attachment = new AdditionalSimpleContainer(made.Transform, made.Down<Renderer>(inactive: true));
        if (ui)
            attachment.Renderers.ForEach(renderer => renderer.Owner.Layer = Layers.Find("UI3d"));

        skeleton.SimpleContainers.Add(attachment);
        all.AddRange(attachment.Renderers);
    }
}
