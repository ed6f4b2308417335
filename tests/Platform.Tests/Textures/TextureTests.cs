/*
 * Checks colours, PNG data, pictures loaded as assets and the icons behind "icon/" addresses.
 * Colours and pictures are tested by writing them and reading them back. Icon tests load from the
 * shared stage and compare the pixels that PixelsOf cuts out, while the test with picture files
 * sets up a stage over a folder of its own.
 */
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Tests.Textures;

public sealed class TextureTests
{
    private readonly Stage _stage = new();

    /// <summary>
    /// Three digits give one per channel, six leave the colour opaque, and eight end with the
    /// alpha.
    /// </summary>
    [Theory]
    [InlineData("#fff", 1, 1, 1, 1)]
    [InlineData("#ff0000", 1, 0, 0, 1)]
    [InlineData("#0000ff00", 0, 0, 1, 0)]
    public void ColoursAreReadAndWritten(string text, float r, float g, float b, float a)
    {
        var color = Color.Parse(text);
        Assert.Equal(new Color(r, g, b, a), color);
        Assert.Equal(color, Color.Parse(color.ToString()));
        // The channels here are only 0 or 1, so packing loses nothing to rounding and exact
        // equality holds.
        Assert.Equal(color, Color.FromPacked(color.Packed));
    }

    [Theory]
    [InlineData("")]
    [InlineData("red")]
    [InlineData("#ff")]
    [InlineData("#gg0000")]
    public void WhatIsNoColourIsRefused(string text) => Assert.False(Color.TryParse(text, out _));

    [Fact]
    public void PicturesKeepTheirLowerLeftCorner()
    {
        var picture = new Texture(3, 2);
        // Two opposite corners get different colours, so a flipped or mirrored picture would fail.
        picture[0, 0] = Color.Parse("#ff0000");
        picture[2, 1] = Color.Parse("#00ff0080");
        var read = Png.Read(Png.Write(picture));
        Assert.Equal(picture.Pixels, read.Pixels);
        Assert.Throws<FormatException>(() => Png.Read([1, 2, 3]));
    }

    [Fact]
    public void AMaskIsSavedAsWhiteWithItsAlpha()
    {
        var mask = Texture.Mask(3, 4);
        mask[1, 2] = Color.White.WithAlpha(0.4f);
        var read = Png.Read(Png.Write(mask));
        // 0.4 of 255 is 102, which is 66 in hex. A pixel that was never set has alpha 0 but is
        // still written as white.
        Assert.Equal(("#ffffff66", "#ffffff00"), (read[1, 2].ToString(), read[2, 3].ToString()));
    }

    [Fact]
    public void PicturesAreFoundAmongTheContentAndBrokenOnesAreNamed()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // Save creates the missing folders, and the next line needs the textures folder that
            // this makes.
            Png.Save(new Texture(3, 2), Path.Combine(folder.FullName, "textures", "signs", "inn.png"));
            File.WriteAllText(Path.Combine(folder.FullName, "textures", "torn.png"), "?");
            var stage = new Stage(new Content(folder.FullName));
            var log = new List<string>();
            stage.Log.Written += (_, text, _) => log.Add(text);
            // The same address can be loaded as a Texture or as a Sprite.
            Assert.Equal(3, stage.Assets.Load<Texture>("signs/inn")!.Width);
            Assert.Equal(2, stage.Assets.Load<Sprite>("signs/inn")!.Height);
            Assert.Null(stage.Assets.Load<Sprite>("torn"));
            Assert.Equal(["torn.png is no picture that can be read"], log);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Folders, prefixes, capitals, a plural or a trailing digit don't matter. WoodenPickaxe must
    /// give the pickaxe, although its name also ends in "axe".
    /// </summary>
    [Theory]
    [InlineData("icon/items/iron_axe", "icon/axe")]
    [InlineData("icon/WoodenPickaxe", "icon/pickaxe")]
    [InlineData("icon/berries", "icon/berry")]
    [InlineData("icon/res_bigpickaxe2", "icon/pickaxe")]
    public void ANameFindsItsIcon(string name, string same) => Assert.Equal(PixelsOf(same), PixelsOf(name));

    [Fact]
    public void ANameWithoutAnIconIsNotLoaded() => Assert.Null(_stage.Assets.Load<Sprite>("icon/zq_xv"));

    [Fact]
    public void EveryIconCanBeDrawnAndStaysInItsField()
    {
        var errors = new List<string>();
        _stage.Log.Written += (_, text, _) => errors.Add(text);
        // Keeps the loop from passing on an empty or much shortened list.
        Assert.True(Murvel.Platform.Textures.IconRecipes.Keywords.Count > 80);
        foreach (var keyword in Murvel.Platform.Textures.IconRecipes.Keywords)
        {
            var alphas = PixelsOf("icon/" + keyword).Select(static color => color.A).ToArray();
            // A mean alpha above 0.04 rules out a blank icon; the keyword is the message, so a
            // failure names it.
            Assert.True(alphas.Average() > 0.04f, keyword);
        }
        Assert.Empty(errors);
    }

    private Color[] PixelsOf(string address)
    {
        var sprite = _stage.Assets.Load<Sprite>(address)!;
        // A sprite can be a part of a larger texture. Its UV corner is a fraction of the texture's
        // size, so multiplying gives the pixel to start from. Rows run from the bottom up and left
        // to right, so two results compare pixel by pixel.
        var (left, bottom) = ((int)(sprite.UvMin.X * sprite.Texture.Width), (int)(sprite.UvMin.Y * sprite.Texture.Height));
        return [.. from y in Enumerable.Range(0, (int)sprite.Height) from x in Enumerable.Range(0, (int)sprite.Width) select sprite.Texture[left + x, bottom + y]];
    }
}
