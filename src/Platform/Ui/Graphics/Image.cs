/*
 * Builds the quads of a sprite or plain area, with an optional shadow behind them, and tells the
 * layout how large the sprite wants to be. Setters go through Change, which marks the mesh stale
 * only if the value differs; MeshFor then calls Build before the next drawing. Build picks one of
 * three ways: sliced for borders, radial, or a single quad that may be cut. Positions are in the
 * units of Rect.Area, with y upwards.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>
/// Shows a sprite, tinted by the colour, or a plain area without one. A sprite with borders keeps them at their size and
/// stretches what is between.
/// </summary>
public sealed class Image : Graphic, ILayoutElement
{
    private Sprite? _sprite;
    private bool _preserveAspect;
    private bool _fillCenter = true;
    private float _borderScale = 1;
    private FillMethod _fillMethod;
    private FillOrigin _fillOrigin;
    private bool _fillClockwise = true;
    private float _fillAmount = 1;
    private Sprite? _shadow;
    private Color _shadowColor = new(0, 0, 0, 0.35f);
    private float _shadowSize = 24;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            Change(ref _sprite, value);
            // The wished size comes from the sprite, so the layout has to be asked again as well.
            if (IsRunning)
                Rect.MarkLayout();
        }
    }

    /// <summary>Keeps the sprite's proportions and centres it.</summary>
    public bool PreserveAspect
    {
        get => _preserveAspect;
        set => Change(ref _preserveAspect, value);
    }

    /// <summary>Off leaves only the border of a sprite that has one.</summary>
    public bool FillCenter
    {
        get => _fillCenter;
        set => Change(ref _fillCenter, value);
    }

    /// <summary>Makes a sprite's border wider or narrower.</summary>
    public float BorderScale
    {
        get => _borderScale;
        set => Change(ref _borderScale, value);
    }

    public FillMethod FillMethod
    {
        get => _fillMethod;
        set => Change(ref _fillMethod, value);
    }

    public FillOrigin FillOrigin
    {
        get => _fillOrigin;
        set => Change(ref _fillOrigin, value);
    }

    /// <summary>The direction of a radial fill.</summary>
    public bool FillClockwise
    {
        get => _fillClockwise;
        set => Change(ref _fillClockwise, value);
    }

    /// <summary>The part that is seen, 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        // Clamped before the comparison, so setting 1.5 on a full image changes nothing.
        set => Change(ref _fillAmount, Math.Clamp(value, 0, 1));
    }

    /// <summary>A soft shape behind it, larger than the image by <see cref="ShadowSize"/> on every side.</summary>
    public Sprite? Shadow
    {
        get => _shadow;
        set => Change(ref _shadow, value);
    }

    public Color ShadowColor
    {
        get => _shadowColor;
        set => Change(ref _shadowColor, value);
    }

    public float ShadowSize
    {
        get => _shadowSize;
        set => Change(ref _shadowSize, value);
    }

    LayoutSize ILayoutElement.LayoutWidth => Wish(0);

    LayoutSize ILayoutElement.LayoutHeight => Wish(1);

    protected override void OnEnable() => MarkMesh();

    protected override void Build(UiMesh mesh)
    {
        var area = Rect.Area;
        // Added first, so that it lies behind. It takes the whole rectangle, before proportions or
        // fill make the image smaller.
        if (_shadow is not null)
            BuildShadow(mesh, area, _shadow);
        // Without a sprite both corners take the atlas's white spot, so only the colour shows.
        var (uvMin, uvMax) = (_sprite?.UvMin ?? PlainUv, _sprite?.UvMax ?? PlainUv);
        // Has to follow the shadow, which switched the mesh to its own texture. None stands for
        // the atlas.
        mesh.Use(_sprite?.Texture);
        if (_preserveAspect && _sprite is { Width: > 0, Height: > 0 })
            area = FitInto(area, _sprite.Width / _sprite.Height);
        // Borders are kept only without a fill or with a horizontal one. A vertical or radial fill
        // treats a bordered sprite as one plain picture.
        if (_fillMethod == FillMethod.None && _sprite is not null && _sprite.Border != default)
            BuildSliced(mesh, area, _sprite, _borderScale, _fillCenter, Color.Packed);
        else if (_fillMethod == FillMethod.Horizontal && _sprite is not null && _sprite.Border != default)
            BuildSliced(mesh, FilledWidth(area), _sprite, _borderScale, _fillCenter, Color.Packed);
        else if (_fillMethod == FillMethod.Radial360)
            RadialFill.Build(mesh, area, uvMin, uvMax, Color.Packed, _fillAmount, _fillOrigin, _fillClockwise);
        else
            BuildFilled(mesh, area, uvMin, uvMax);
    }

    internal static Area FitInto(Area area, float aspect)
    {
        // The side that is too long gives way: a square sprite in an area of 200 by 100 becomes
        // 100 by 100 and starts 50 from the left.
        var size = area.Size.X > area.Size.Y * aspect
            ? new Vector2(area.Size.Y * aspect, area.Size.Y)
            : new Vector2(area.Size.X, area.Size.X / aspect);
        return new Area(area.Center - size / 2, size);
    }

    /// <summary>
    /// A sprite with 100 pixels per unit is shown one to one, one with 200 at half its size.
    /// </summary>
    private static float UnitsPerPixel(Sprite sprite) => 100 / sprite.PixelsPerUnit;

    private Vector2 PlainUv => Stage.Ui.Glyphs.PlainUv;

    private LayoutSize Wish(int axis)
    {
        if (_sprite is null)
            return LayoutSize.None;
        var unit = UnitsPerPixel(_sprite);
        var border = _sprite.Border * unit * _borderScale;
        // A bordered sprite can stretch, so it asks only for room for its two borders on that
        // axis; others ask for their full size.
        if (_sprite.Border != default)
            return new LayoutSize(-1, axis == 0 ? border.X + border.Z : border.Y + border.W);
        return new LayoutSize(-1, (axis == 0 ? _sprite.Width : _sprite.Height) * unit);
    }

    /// <summary>A bar with round ends keeps both of them as it gets shorter.</summary>
    private Area FilledWidth(Area area)
    {
        // Only the width shrinks. From the right, a quarter of 200 starts at 150; since the height
        // is whole, the lower edge stays in place.
        var size = area.Size with { X = area.Size.X * _fillAmount };
        return new Area(_fillOrigin == FillOrigin.Right ? area.Max - size : area.Min, size);
    }

    private void BuildFilled(UiMesh mesh, Area area, Vector2 uvMin, Vector2 uvMax)
    {
        // The seen part as fractions of the whole, used for both the area and the texture, so the
        // picture is cut and not squeezed. A quarter from the right gives 0.75 to 1. An origin
        // that doesn't fit the axis counts as left or bottom.
        var (min, max) = (Vector2.Zero, Vector2.One);
        if (_fillMethod == FillMethod.Horizontal && _fillOrigin == FillOrigin.Right)
            min.X = 1 - _fillAmount;
        else if (_fillMethod == FillMethod.Horizontal)
            max.X = _fillAmount;
        else if (_fillMethod == FillMethod.Vertical && _fillOrigin == FillOrigin.Top)
            min.Y = 1 - _fillAmount;
        else if (_fillMethod == FillMethod.Vertical)
            max.Y = _fillAmount;
        // A fill amount of 0 leaves nothing to draw.
        if (min.X >= max.X || min.Y >= max.Y)
            return;
        var uvSize = uvMax - uvMin;
        mesh.AddQuad(area.Min + area.Size * min, area.Min + area.Size * max, uvMin + uvSize * min, uvMin + uvSize * max, Color.Packed);
    }

    /// <summary>The light comes from above, so it lies a little lower.</summary>
    private void BuildShadow(UiMesh mesh, Area area, Sprite shadow)
    {
        var spread = new Vector2(_shadowSize);
        // With a size of 24 it reaches 32 below the image, 16 above and 24 to each side.
        var behind = new Area(area.Min - spread - new Vector2(0, _shadowSize / 3), area.Size + 2 * spread);
        mesh.Use(shadow.Texture);
        // The image's own alpha fades the shadow too: 0.35 at half alpha becomes 0.175. Its red,
        // green and blue play no part.
        BuildSliced(mesh, behind, shadow, 1, true, (_shadowColor * new Color(1, 1, 1, Color.A)).Packed);
    }

    private static void BuildSliced(UiMesh mesh, Area area, Sprite sprite, float borderScale, bool fillCenter, uint color)
    {
        var border = sprite.Border * UnitsPerPixel(sprite) * borderScale;
        // Borders that don't fit are narrowed together: 20 and 20 in a width of 30 become 15 and
        // 15. The lower limit prevents a division by zero where an axis has no borders.
        var shrink = new Vector2(
            Math.Min(1, area.Size.X / Math.Max(0.001f, border.X + border.Z)),
            Math.Min(1, area.Size.Y / Math.Max(0.001f, border.Y + border.W)));
        var (low, high) = (new Vector2(border.X, border.Y) * shrink, new Vector2(border.Z, border.W) * shrink);
        var texel = (sprite.UvMax - sprite.UvMin) / new Vector2(sprite.Width, sprite.Height);
        // Four grid lines for each axis, from the lower left to the upper right, bound nine
        // fields. X and Y of the border are left and bottom, Z and W right and top.
        ReadOnlySpan<Vector2> at = [area.Min, area.Min + low, area.Max - high, area.Max];
        // Taken from the unscaled border in sprite pixels, so a scaled or narrowed border still
        // shows its whole picture.
        ReadOnlySpan<Vector2> uv =
        [
            sprite.UvMin,
            sprite.UvMin + new Vector2(sprite.Border.X, sprite.Border.Y) * texel,
            sprite.UvMax - new Vector2(sprite.Border.Z, sprite.Border.W) * texel,
            sprite.UvMax,
        ];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (row == 1 && column == 1 && !fillCenter)
                    continue;
                var (min, max) = (new Vector2(at[column].X, at[row].Y), new Vector2(at[column + 1].X, at[row + 1].Y));
                // Fields without extent are left out, such as the middle column once the borders
                // take up the whole width.
                if (max.X <= min.X || max.Y <= min.Y)
                    continue;
                mesh.AddQuad(min, max, new Vector2(uv[column].X, uv[row].Y), new Vector2(uv[column + 1].X, uv[row + 1].Y), color);
            }
        }
    }
}
