using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>Something that is drawn into a rectangle.</summary>
public abstract class Graphic : Component
{
    /// <summary>None until it is first drawn: most of a window's graphics never are.</summary>
    private UiMesh? _mesh;
    private Color _color = Color.White;
    private Material? _material;
    private float _shade;
    private bool _meshStale = true;
    private int _builtWith;

    /// <summary>The material was exchanged.</summary>
    public event Action? MaterialChanged;

    public Color Color
    {
        get => _color;
        set => Change(ref _color, value);
    }

    /// <summary>None for plain drawing.</summary>
    public Material? Material
    {
        get => _material;
        set
        {
            if (_material == value)
                return;
            _material = value;
            MaterialChanged?.Invoke();
        }
    }

    /// <summary>It stops pointers; otherwise they reach what is behind it.</summary>
    public bool RaycastTarget { get; set; } = true;

    /// <summary>Lightens (up to 1) or darkens (down to -1) all of it: how controls show that they are touched.</summary>
    [NotAuthored]
    public float Shade
    {
        get => _shade;
        set => Change(ref _shade, value);
    }

    public Rect Rect => (Rect)Transform;

    /// <summary>Pixels to a canvas unit while the triangles are built.</summary>
    private protected float BuildScale { get; private set; }

    /// <summary>The triangles for a canvas of this scale.</summary>
    internal UiMesh MeshFor(float scale)
    {
        var atlas = Stage.Ui.Glyphs.Version;
        if (_meshStale || BuildScale != scale || _builtWith != atlas)
        {
            (_meshStale, BuildScale, _builtWith) = (false, scale, atlas);
            _mesh ??= new UiMesh();
            try
            {
                Rebuild(_mesh);
            }
            catch (Exception error)
            {
                _mesh.Clear();
                Stage.Log.Exception(error, this);
            }
        }
        return _mesh!;
    }

    /// <summary>Has its triangles built anew before they are drawn.</summary>
    public void MarkMesh() => _meshStale = true;

    protected abstract void Build(UiMesh mesh);

    private protected void ForgetMesh()
    {
        _mesh?.Clear();
        MarkMesh();
    }

    /// <summary>Lets the memory of very many triangles go until they are shown again.</summary>
    protected void FreeMesh()
    {
        _mesh = null;
        MarkMesh();
    }

    /// <summary>Sets a field on which the triangles rest.</summary>
    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _meshStale = true;
    }

    private void Rebuild(UiMesh mesh)
    {
        mesh.Clear();
        mesh.Use(null);
        Build(mesh);
        for (var i = 0; i < Owner.Components.Count; i++)
        {
            if (Owner.Components[i] is { Enabled: true } and IMeshEffect effect)
                effect.Modify(mesh);
        }
        if (_shade != 0)
        {
            foreach (ref var vertex in mesh.Vertices)
                vertex.Color = Color.FromPacked(vertex.Color).Shade(_shade).Packed;
        }
        mesh.Finish();
    }
}
