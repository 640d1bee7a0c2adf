using System.Globalization;
using Engine.Desktop;
using Engine.Tests;
using Raylib_cs;
using SkiaSharp;
using Torvik.Enemies;
using Torvik.Hero;

namespace Bench.Play;

/// <summary>
/// Films the player and his opponent from the side, where backs and heads hide nothing. So one sees whether a weapon
/// reaches its target, where a shot starts, and in which frame it hurts. The sounds that begin are written beside each
/// picture.
/// </summary>
internal sealed class Closeup : IDrawLayer
{
    private const int Columns = 5;
    private const int Rows = 4;
    private const int Width = 320;
    private const int Height = 240;

    /// <summary>The height of a line of text in pixels.</summary>
    private const int Line = 16;

    private const int FramesBetween = 3;

    /// <summary>World units from the middle of the picture to the eye.</summary>
    private const float Distance = 12;

    /// <summary>World units to an opponent. Enemies that are farther away don't count as fighting.</summary>
    private const float Reach = 20;

    private readonly Game _game;
    private readonly PictureFolder _folder;
    private readonly float _height;
    private readonly SoundLog _sounds = new();
    private readonly SKSurface _sheet = SKSurface.Create(new SKImageInfo(Columns * Width, Rows * Height));
    private readonly SKFont _font = new(SKTypeface.Default, 11);
    private readonly SKPaint _ink = new() { Color = SKColors.Yellow };
    private readonly SKPaint _dark = new() { Color = SKColors.Black.WithAlpha(160) };
    private Vector3 _side = Vector3.UnitX;
    private Camera? _camera;
    private (Vector3 Place, Quaternion Turn, float Fov) _before;
    private int _frames;
    private int _pictures;
    private int _heard;

    /// <param name="folder">The folder for the sheets. It is emptied first.</param>
    /// <param name="height">World units from the lower to the upper edge of a picture.</param>
    public Closeup(Game game, string folder, float height)
    {
        _folder = new(folder);
        (_game, _height) = (game, height);
        game.Audio.Output = _sounds;
    }

    /// <summary>Draws after all other layers.</summary>
    public int Order => 1000;

    public void Draw(Vector2 pixels)
    {
        // The next picture is taken by the camera that the game uses by then.
        Use(Camera.Main);
        if (_frames++ % FramesBetween == 0)
            Take((int)pixels.X, (int)pixels.Y);
    }

    /// <returns>The number of sheets.</returns>
    public int End()
    {
        Use(null);
        _game.Audio.Output = null;
        if (_pictures % (Columns * Rows) > 0)
            Save();
        _sheet.Dispose();
        return (_pictures + Columns * Rows - 1) / (Columns * Rows);
    }

    private void Use(Camera? camera)
    {
        if (camera == _camera)
            return;
        if (_camera is not null)
        {
            _camera.Drawing -= StepAside;
            _camera.Drawn -= StepBack;
        }
        _camera = camera;
        if (camera is null)
            return;
        camera.Drawing += StepAside;
        camera.Drawn += StepBack;
    }

    private void StepAside(Camera camera)
    {
        var eye = camera.Transform;
        _before = (eye.Position, eye.Rotation, camera.Fov);
        if (PlayerFacade.Instance is not { } player)
            return;

        var middle = player.Transform.Position;
        if (FindOpponent(player) is { } enemy)
        {
            var way = (enemy.Transform.Position - middle).Flat();
            middle += way / 2;
            // The camera stays on the side where it is.
            var side = new Vector3(way.Z, 0, -way.X).Normalized();
            if (side != default)
                _side = Vector3.Dot(side, _side) < 0 ? -side : side;
        }
        middle.Y += _height / 3;
        eye.Position = middle + _side * Distance + new Vector3(0, _height / 2, 0);
        eye.Rotation = Angles.Look(middle - eye.Position);
        camera.Fov = float.RadiansToDegrees(2 * MathF.Atan(_height / 2 / Distance));
    }

    private void StepBack(Camera camera) =>
        (camera.Transform.Position, camera.Transform.Rotation, camera.Fov) = _before;

    private Enemy? FindOpponent(PlayerFacade player) =>
        _game
            .Scenes.FindAll<Enemy>()
            .Where(one => Vectors.FlatDistance(one.Transform.Position, player.Transform.Position) < Reach)
            .MinBy(one => Vectors.FlatDistance(one.Transform.Position, player.Transform.Position));

    private unsafe void Take(int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        var pixels = Rlgl.ReadScreenPixels(width, height);
        using var picture = SKImage.FromPixelCopy(
            new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque),
            (nint)pixels
        );
        Raylib.MemFree(pixels);
        var place = _pictures % (Columns * Rows);
        var (x, y) = (place % Columns * Width, place / Columns * Height);
        var part = Math.Min(width, height * Width / Height);
        _sheet.Canvas.DrawImage(
            picture,
            SKRect.Create((width - part) / 2, 0, part, height),
            SKRect.Create(x, y, Width, Height),
            new SKSamplingOptions(SKFilterMode.Linear)
        );
        Write(x, y, Describe());
        Write(x, y + Height - Line, string.Join(", ", _sounds.Sounds.Skip(_heard).Select(static one => one.Clip)));
        _heard = _sounds.Sounds.Count;
        if (++_pictures % (Columns * Rows) == 0)
            Save();
    }

    private string Describe()
    {
        var player = PlayerFacade.Instance;
        var enemy = player is null ? null : FindOpponent(player);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{Time.Now:0.00} s, health {player?.Health.CurrentValue}; {enemy?.Animator.State} {enemy?.Health.CurrentValue}"
        );
    }

    private void Write(float x, float y, string text)
    {
        _sheet.Canvas.DrawRect(x, y, Width, Line, _dark);
        _sheet.Canvas.DrawText(text, x + 4, y + 12, SKTextAlign.Left, _font, _ink);
    }

    private void Save()
    {
        _folder.Save(_sheet, $"{(_pictures - 1) / (Columns * Rows):00}");
        _sheet.Canvas.Clear();
    }
}
