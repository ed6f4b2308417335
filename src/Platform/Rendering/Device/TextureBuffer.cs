/*
 * Keeps the card's copy of one texture in step with its pixels in memory. Update compares versions
 * and, if they differ, either creates the card texture anew or overwrites the changed rows, then
 * returns the id to bind. Render textures also get a framebuffer here, whose depth can be kept for
 * shaders to read. Freeing is handed to the device for later, since the finalizer can trigger it
 * from another thread.
 */
using System.Runtime.InteropServices;
using Murvel.Platform.Storage;
using Murvel.Platform.Textures;
using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>A texture's copy on the graphics card; one that is drawn into has a framebuffer with depth as well.</summary>
internal sealed unsafe class TextureBuffer(GraphicsDevice device)
{
    // Uploads go through a unit that no shader reads, so that what is bound for drawing stays bound.
    private const int UploadUnit = 15;

    private uint _id;
    /// <summary>
    /// No upload yet; Release returns to this value so that the next Update uploads again.
    /// </summary>
    private int _version = -1;
    /// <summary>
    /// The size on the card, which for a halved texture is smaller than the texture's own.
    /// </summary>
    private int _width;
    private int _height;
    private bool _isHalved;

    ~TextureBuffer() => Free();

    public GraphicsDevice Device => device;

    public uint Framebuffer { get; private set; }

    /// <summary>Only of a texture that keeps it.</summary>
    public CardTexture? Depth { get; private set; }

    public uint Update(Texture texture)
    {
        if (_version != texture.Version || _isHalved != texture.IsHalved)
            Upload(texture);
        // Only after the upload may the pixels in memory go.
        if (texture.IsFinal)
            texture.ForgetPixels();
        return _id;
    }

    /// <summary>What was uploaded or drawn; black once the window is closed.</summary>
    public byte[] Read(Texture texture)
    {
        // Counts with the size on the card, so a halved texture yields its smaller picture.
        var size = _width * _height * texture.BytesPerPixel;
        if (device.IsClosed)
            return new byte[size];
        Rlgl.ActiveTextureSlot(UploadUnit);
        var pixels = (byte*)Rlgl.ReadTexturePixels(_id, _width, _height, FormatOf(texture));
        // raylib allocated these pixels outside the garbage collector's reach, so they are copied
        // and then freed by hand.
        var copy = new Span<byte>(pixels, size).ToArray();
        Raylib.MemFree(pixels);
        return copy;
    }

    public void Release()
    {
        Free();
        _version = -1;
    }

    private void Upload(Texture texture)
    {
        _version = texture.Version;
        Rlgl.ActiveTextureSlot(UploadUnit);
        // Rows can only be overwritten in a texture of the same size. Halving, before or now,
        // breaks the match between rows in memory and on the card, so it means starting anew.
        if (_id == 0 || _isHalved || texture.IsHalved || _width != texture.Width || _height != texture.Height)
            Create(texture);
        else if (texture.Pixels.Length > 0)
            UpdateRows(texture);
        // The rows are on the card now; the next change starts a new range.
        texture.ChangedRows = default;
    }

    private void Create(Texture texture)
    {
        Free();
        (_width, _height, _isHalved) = (texture.Width, texture.Height, texture.IsHalved);
        if (_isHalved)
        {
            var half = WorkArrays<uint>.Rent(Mipmaps.Half(_width) * Mipmaps.Half(_height));
            // Treats four bytes as one pixel, so halving is for colour textures, not masks. The
            // fields then take the halved size, which Load and CreateFramebuffer rely on.
            Mipmaps.Halve(MemoryMarshal.Cast<byte, uint>(texture.Pixels), _width, _height, half);
            (_width, _height) = (Mipmaps.Half(_width), Mipmaps.Half(_height));
            Load(texture, MemoryMarshal.AsBytes(half.AsSpan()));
            WorkArrays<uint>.Return(half);
        }
        else
            Load(texture, texture.Pixels);
        if (texture is RenderTexture picture)
            CreateFramebuffer(withDepth: !texture.IsMask, picture.KeepsDepth);
    }

    private void Load(Texture texture, ReadOnlySpan<byte> pixels)
    {
        // An empty span gives a null pointer, with which OpenGL reserves the storage but fills
        // nothing in. Only the largest level is made here.
        fixed (byte* data = pixels)
            _id = Rlgl.LoadTexture(data, _width, _height, FormatOf(texture), 1);
        SetSampling(texture, pixels);
    }

    private void CreateFramebuffer(bool withDepth, bool keepsDepth)
    {
        Framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(Framebuffer, _id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!withDepth)
            return;
        // Depth that is kept becomes a texture that later passes can sample, like the scene depth
        // in ScreenPass; otherwise a renderbuffer does. The attachment below must name the same
        // kind.
        var depth = Rlgl.LoadTextureDepth(_width, _height, !keepsDepth);
        Depth = keepsDepth ? new CardTexture(depth, _width, _height) : null;
        Rlgl.FramebufferAttach(Framebuffer, depth, FramebufferAttachType.Depth,
            keepsDepth ? FramebufferAttachTextureType.Texture2D : FramebufferAttachTextureType.Renderbuffer, 0);
    }

    private void UpdateRows(Texture texture)
    {
        var (from, to) = texture.ChangedRows;
        // The end row is exclusive. With a width of 64, four bytes per pixel and rows 10 to 20,
        // ten rows are sent from byte 2560 on.
        fixed (byte* pixels = texture.Pixels)
            Rlgl.UpdateTexture(_id, 0, from, _width, to - from, FormatOf(texture), pixels + from * _width * texture.BytesPerPixel);
        // The smaller levels are rebuilt from the whole picture, not just from the changed rows.
        if (texture.Mipmaps)
            UploadMipmaps(texture.Pixels);
    }

    private void UploadMipmaps(ReadOnlySpan<byte> largest)
    {
        var (width, height) = (_width, _height);
        var pixels = MemoryMarshal.Cast<byte, uint>(largest);
        // One buffer the size of level 1 serves all levels: after the first, Halve reads from and
        // writes to the same array. A picture of 8 by 4 gives 4 by 2, 2 by 1 and 1 by 1.
        var buffer = WorkArrays<uint>.Rent(Mipmaps.Half(width) * Mipmaps.Half(height));
        // SetMipmap takes no id, so the texture has to be bound first.
        Rlgl.EnableTexture(_id);
        for (var level = 1; width > 1 || height > 1; level++)
        {
            Mipmaps.Halve(level == 1 ? pixels : buffer, width, height, buffer);
            (width, height) = (Mipmaps.Half(width), Mipmaps.Half(height));
            OpenGl.SetMipmap(level, width, height, buffer);
        }

        WorkArrays<uint>.Return(buffer);
    }

    /// <summary>
    /// Must agree with the texture's BytesPerPixel, by which Read and UpdateRows compute sizes and
    /// offsets.
    /// </summary>
    private static PixelFormat FormatOf(Texture texture) =>
        texture.IsMask ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;

    private void SetSampling(Texture texture, ReadOnlySpan<byte> pixels)
    {
        if (texture.Mipmaps)
            UploadMipmaps(pixels);
        if (texture.IsMask)
            OpenGl.ReadAsWhiteMask(_id);
        var wrap = texture.Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        var near = texture.Smooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_MAG_FILTER, near);
        // A mipmapped texture blends between levels when shrunk, even if it isn't smooth;
        // enlarged, it still follows Smooth.
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_MIN_FILTER, texture.Mipmaps ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : near);
    }

    private void Free()
    {
        // Once the window is closed, its OpenGL objects are gone with it. The ids are zeroed
        // below, so that the finalizer after a Release frees nothing twice.
        if (_id == 0 || device.IsClosed)
            return;
        device.FreeLater(Rlgl.UnloadTexture, _id);
        // Unloading a framebuffer frees its depth too.
        if (Framebuffer != 0)
            device.FreeLater(Rlgl.UnloadFramebuffer, Framebuffer);
        _id = Framebuffer = 0;
    }
}
