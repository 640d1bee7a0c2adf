using SkiaSharp;

namespace Engine;

/// <summary>A film from a file: an animated GIF or WebP, or a single picture.</summary>
public sealed class AnimatedPicture : VideoClip, IDisposable
{
    /// <summary>Seconds for which a picture is shown if it names no time, or one too short to be meant.</summary>
    private const float UsualSeconds = 0.1f;
    private const int ShortestMilliseconds = 11;

    /// <summary>The longest side. A file may claim any size, and all of it would be memory.</summary>
    private const int MostPixels = 4096;

    private readonly SKCodec _codec;
    private readonly SKBitmap _bitmap;
    private readonly SKCodecFrameInfo[] _frames;
    private readonly float[] _ends;
    private int _shown = -1;

    private AnimatedPicture(SKCodec codec)
    {
        _codec = codec;
        _bitmap = new(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        _frames = codec.FrameInfo;
        _ends = FindEnds(_frames);
    }

    public override float Seconds => _ends[^1];
    public override Vector2 Size => new(_bitmap.Width, _bitmap.Height);
    public override int MostRows => _bitmap.Height;
    public int FrameCount => _ends.Length;

    /// <returns>Null if the file is no picture, or a huge one.</returns>
    public static AnimatedPicture? Decode(byte[] file)
    {
        var codec = SKCodec.Create(new SKMemoryStream(file));
        return codec is { Info: { Width: > 0 and <= MostPixels, Height: > 0 and <= MostPixels } }
            ? new AnimatedPicture(codec)
            : null;
    }

    public override void Draw(SKCanvas canvas, float seconds)
    {
        var frame = 0;
        while (frame < _ends.Length - 1 && seconds >= _ends[frame])
            frame++;
        if (frame != _shown)
            Decode(frame);
        canvas.Clear();
        canvas.DrawBitmap(_bitmap, 0, 0, SKSamplingOptions.Default);
    }

    public void Dispose()
    {
        _bitmap.Dispose();
        _codec.Dispose();
    }

    private static float[] FindEnds(SKCodecFrameInfo[] frames)
    {
        if (frames.Length == 0)
            return [UsualSeconds];

        var ends = new float[frames.Length];
        var end = 0f;
        for (var i = 0; i < ends.Length; i++)
        {
            var milliseconds = frames[i].Duration;
            end += milliseconds < ShortestMilliseconds ? UsualSeconds : milliseconds / 1000f;
            ends[i] = end;
        }
        return ends;
    }

    private void Decode(int frame)
    {
        var options = new SKCodecOptions(frame, CanBuildOnShown(frame) ? _shown : -1);
        var result = _codec.GetPixels(_bitmap.Info, _bitmap.GetPixels(), options);
        // If the file is damaged, the pictures before the damage are still shown.
        if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput or SKCodecResult.ErrorInInput))
            throw new InvalidDataException($"Picture {frame} of the film is damaged: {result}.");

        _shown = frame;
    }

    /// <summary>Most pictures only contain what differs from an earlier one.</summary>
    private bool CanBuildOnShown(int frame)
    {
        if (_shown < 0 || _shown > frame || _frames.Length == 0)
            return false;

        var needed = _frames[frame].RequiredFrame;
        return needed >= 0
            && needed <= _shown
            && _frames[_shown].DisposalMethod != SKCodecAnimationDisposalMethod.RestorePrevious;
    }
}
