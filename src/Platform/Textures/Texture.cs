using Murvel.Platform.Rendering;
using Murvel.Platform.Storage;

namespace Murvel.Platform.Textures;

/// <summary>
/// A picture of four bytes a pixel (red, green, blue, alpha). Rows run from the bottom up, and so do texture coordinates. It
/// lives in memory and goes to the graphics card when it is first drawn.
/// </summary>
public class Texture
{
    /// <summary>None until they are first asked for, and while only the graphics card has them.</summary>
    private byte[]? _pixels;
    private bool _isOnCardOnly;

    /// <summary>All pixels of a final texture of which the card may have only half.</summary>
    private volatile PackedBytes? _packed;
    private bool _isPacking;

    /// <summary>How many other cores have still to write into the pixels.</summary>
    private int _painters;

    public Texture(int width, int height, byte[]? pixels = null)
        : this(pixels, width, height)
    {
    }

    internal Texture(byte[]? pixels, int width, int height, bool isMask = false)
    {
        IsMask = isMask;
        if (pixels is { Length: not 0 } && pixels.Length != width * height * BytesPerPixel)
            throw new ArgumentException($"{pixels.Length} bytes for {width} x {height} pixels", nameof(pixels));
        Width = width;
        Height = height;
        _pixels = pixels;
    }

    public int Width { get; private protected set; }

    public int Height { get; private protected set; }

    /// <summary>Empty for a texture that cameras draw into.</summary>
    public byte[] Pixels
    {
        get
        {
            if (Painter is { } paint)
            {
                Painter = null;
                paint(this);
            }
            return KeptPixels;
        }
    }

    /// <summary>Fills the pixels when they are first asked for, so that a picture that is loaded but never shown takes no time.</summary>
    internal Action<Texture>? Painter { get; set; }

    /// <summary>Blends neighbouring pixels; off keeps them sharp.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>Goes on beyond its edges.</summary>
    public bool Repeat { get; init; }

    /// <summary>Keeps smaller copies, for textures that are seen from afar.</summary>
    public bool Mipmaps { get; init; }

    /// <summary>Nothing will be written into it any more, so the pixels leave the memory when the graphics card has them.</summary>
    public bool IsFinal { get; set; }

    /// <summary>The card gets a copy of half its width and height while the interface shows it so small that nobody sees a difference.</summary>
    public bool MayBeHalved { get; init; }

    /// <summary>Set by whoever draws it, each time.</summary>
    internal bool IsShownLarge { get; set; }

    internal bool IsHalved => MayBeHalved && IsFinal && !IsShownLarge;

    /// <summary>Another core still writes into the pixels, so that drawing the texture would wait for it.</summary>
    public bool IsBeingPainted => Volatile.Read(ref _painters) > 0;

    internal bool IsMask { get; }

    internal int BytesPerPixel => IsMask ? 1 : 4;

    internal int Version { get; private set; }

    /// <summary>Rows from the bottom that changed since the last upload: first and one past the last.</summary>
    internal (int From, int To) ChangedRows { get; set; }

    internal Rendering.TextureBuffer? Uploaded { get; set; }

    private byte[] KeptPixels =>
        _pixels ??= _packed?.Unpack<byte>() ?? (_isOnCardOnly ? Uploaded!.Read(this) : new byte[Width * Height * BytesPerPixel]);

    public Color this[int x, int y]
    {
        get => IsMask
            ? Color.White.WithAlpha(Pixels[y * Width + x] / 255f)
            : Color.FromPacked(BitConverter.ToUInt32(Pixels, (y * Width + x) * 4));
        set
        {
            if (IsMask)
                Pixels[y * Width + x] = (byte)(value.Packed >> 24);
            else
                BitConverter.TryWriteBytes(Pixels.AsSpan((y * Width + x) * 4), value.Packed);
        }
    }

    /// <summary>Blends the four pixels around a place, as drawing does. Both coordinates run from 0 to 1, and go on beyond the edges.</summary>
    public Color Blend(float u, float v)
    {
        var (left, along) = Place(u, Width);
        var (low, up) = Place(v, Height);
        var (right, high) = ((left + 1) % Width, (low + 1) % Height);
        return Color.Lerp(Color.Lerp(this[left, low], this[right, low], along), Color.Lerp(this[left, high], this[right, high], along), up);

        static (int Pixel, float Share) Place(float at, int size)
        {
            var pixel = (at - MathF.Floor(at)) * size + size - 0.5f;
            return ((int)pixel % size, pixel - (int)pixel);
        }
    }

    /// <summary>White everywhere: a pixel is one byte, its alpha.</summary>
    public static Texture Mask(int width, int height) => new(null, width, height, isMask: true);

    /// <summary>A mask that is painted once.</summary>
    internal static Texture Shape(int width, int height) => new(null, width, height, isMask: true) { IsFinal = true };

    /// <summary>
    /// Lets another core write into the pixels; whoever asks for them first waits until it has. Several painters may be at work, each on
    /// pixels of its own.
    /// </summary>
    public Texture PaintInBackground(Action<Texture> paint)
    {
        var canvas = new Texture(KeptPixels, Width, Height);
        Interlocked.Increment(ref _painters);
        var painted = new Lazy<Texture>(() =>
        {
            try
            {
                paint(canvas);
                return canvas;
            }
            finally
            {
                paint = null!; // The texture keeps this function until somebody asks for the pixels.
                Interlocked.Decrement(ref _painters);
            }
        });
        Task.Run(() => painted.Value); // An error is kept, and thrown again at whoever asks.
        Painter += texture => _ = painted.Value;
        return this;
    }

    /// <summary>Call this after writing into the pixels.</summary>
    public void Changed() => Changed(0, Height);

    /// <summary>
    /// Frees its place on the graphics card now, and not when the memory is tidied up some time. It can still be used: what the
    /// pixels say is uploaded again, and what cameras drew is lost.
    /// </summary>
    public virtual void Release()
    {
        if (_isOnCardOnly)
            _pixels = KeptPixels;
        _isOnCardOnly = false;
        Uploaded?.Release();
    }

    /// <summary>The card has all of a final texture.</summary>
    internal void ForgetPixels()
    {
        if (_pixels is not { Length: > 0 } pixels || _isPacking)
            return;
        if (_packed is not null || !MayBeHalved)
        {
            (_pixels, _isOnCardOnly) = (null, _packed is null);
            return;
        }
        _isPacking = true;
        Task.Run(() =>
        {
            _packed = PackedBytes.Pack<byte>(pixels);
            Volatile.Write(ref _pixels, null);
            _isPacking = false;
        });
    }

    /// <summary>Only these rows, counted from the bottom, were written.</summary>
    public void Changed(int firstRow, int rows)
    {
        var (from, to) = ChangedRows;
        ChangedRows = to == 0 ? (firstRow, firstRow + rows) : (Math.Min(from, firstRow), Math.Max(to, firstRow + rows));
        Version++;
    }
}
