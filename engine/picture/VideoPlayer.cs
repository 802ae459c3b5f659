/*
 * Plays a clip by letting a worker decode into a reel, copying finished pictures into a texture on
 * the frame, and drawing that texture at the far end of the camera's sight. Load chooses the clip,
 * Play sets up the reel, OnFrame keeps time and starts one decoding task after another. While a
 * task runs the reel belongs to it, and nothing else may touch its pixels.
 */
using System.Numerics;

namespace Orvelund.Engine;

/// <summary>Shows a video behind everything that its camera sees, as large as it fits in. Workers decode it; a slow one leaves pictures out.</summary>
public sealed class VideoPlayer : Component, IFrame, IDraw
{
    public Video? Clip;
    public bool PlayOnAwake = true;
    public bool WaitForFirstFrame = true;                  // before the time and the sound begin
    public Camera? TargetCamera;

    public event Action<VideoPlayer>? EndReached;
    public event Action<VideoPlayer, string>? ErrorReceived;

    Video.Reel? reel;
    Task? turning;
    Texture? image;
    Material? material;
    Voice? voice;
    double began = -1;                                     // in real time, as the sound
    /// <summary>
    /// Picture numbers: shown is the one in the texture, -1 before the first; wanted is the one the
    /// task is working towards.
    /// </summary>
    int shown, wanted;
    string? trouble;
    public bool IsPlaying { get; private set; }
    public float Length => Clip?.Length ?? 0;

    protected override void OnStart() { if (PlayOnAwake) Play(); }
    protected override void OnHide() => Stop();

    /// <summary>Takes a packed video by its name, or a file on the disk with its sound beside it. What is no video is told when it should play.</summary>
    public void Load(string path)
    {
        Stop();
        (Clip, trouble) = (App.Assets.Get<Video>(path), null);
        if (Clip != null) return;
        try { Clip = new Video(File.ReadAllBytes(path)) { Name = path }; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
        {
            trouble = $"{path}: {e.Message}";
        }
    }
    Sound? Sound()
    {
        // A packed sound comes first, then the file beside the video: "intro.webp" looks for
        // "intro.ogg".
        if (App.Assets.Get<Sound>(Clip!.Name) is { } packed) return packed;
        var file = Path.ChangeExtension(Clip.Name, ".ogg");
        return File.Exists(file) ? Engine.Sound.Ogg(File.ReadAllBytes(file)) : null;
    }

    /// <summary>Plays from the beginning.</summary>
    public void Play()
    {
        Stop();
        (IsPlaying, shown, wanted, began) = (true, -1, 0, -1);
        // IsPlaying stays true, so that the next OnFrame reports the trouble kept by Load.
        if (Clip == null) return;
        reel = new(Clip);
        image = new Texture(Clip.Width, Clip.Height);
        (material ??= App.Assets.Need<Material>("video").Copy(null)).Texture = image;
    }

    public void Stop()
    {
        IsPlaying = false;
        voice?.Stop();
        // A running task still writes into the reel's memory, so the reel is freed only after it.
        if (reel is { } old) { if (turning == null) old.Dispose(); else turning.ContinueWith(_ => old.Dispose()); }
        (reel, turning, voice) = (null, null, null);
    }

    public void OnFrame()
    {
        if (!IsPlaying) return;
        if (Clip == null) { Fail(trouble ?? "there is nothing to play"); return; }
        // Until the first picture has been copied time stays 0, which asks for picture 0 below;
        // clock and sound begin together on a later frame.
        if (began < 0 && (shown >= 0 || !WaitForFirstFrame))
        {
            began = App.Clock.RealNow;
            if (Sound() is { } sound) voice = App.Voices.Play(sound);
        }
        double time = began < 0 ? 0 : App.Clock.RealNow - began;
        if (turning is { IsFaulted: true }) { Fail(turning.Exception!.InnerException!.Message); return; }
        if (turning is { IsCompleted: true })
        {
            reel!.Pixels.CopyTo(image!.Pixels);
            image.Change(0, image.Height);
            (shown, turning) = (wanted, null);
        }
        // If 3 is shown and time has reached 7, the task decodes 4 to 7, as each builds on the one
        // before, but only 7 is copied.
        if (turning == null && Clip.At(time) is var now && now > shown)
        {
            // The task holds its own reference, since Stop and Play replace the field.
            var mine = reel!;
            wanted = now;
            turning = Task.Run(() => mine.Turn(now));
            // WaitAny doesn't throw when the task fails; the next frame finds the fault.
            if (App.Host.Patient) Task.WaitAny(turning);
        }
        if (time < Clip.Length) return;
        // Stops before telling, so that a handler may call Play again without being undone.
        Stop();
        EndReached?.Invoke(this);
    }

    void Fail(string why)
    {
        Stop();
        ErrorReceived?.Invoke(this, why);
    }

    public void OnDraw(Picture picture, View view)
    {
        // Stop leaves shown and the texture alone, so the last picture can still be drawn until
        // Play sets shown to -1.
        if (shown < 0 || image == null || !TargetCamera.Alive() || view != TargetCamera.View) return;
        // Just inside the far plane, or it would be cut off. Without perspective the visible size
        // doesn't grow with distance, hence 1.
        float far = TargetCamera.Far * 0.99f, depth = view.Projection.M34 == 0 ? 1 : far;
        var size = new Vector2(depth / view.Projection.M11, depth / view.Projection.M22);          // half of what can be seen there
        // The smaller ratio keeps the proportions: 400 by 400 pixels in a half view of 16 by 9
        // give 0.0225, so 9 by 9.
        float fit = MathF.Min(size.X / image.Width, size.Y / image.Height);
        var place = Matrix4x4.CreateScale(image.Width * fit, image.Height * fit, 1) * Matrix4x4.CreateTranslation(0, 0, far) * view.Camera;
        picture.Add(Picture.Whole, material!, place, Vector4.One, far);
    }
}
