/*
 * Binds the C functions of OpenAL, and the numbers they take, for the classes that open devices,
 * fill buffers and play sources. A device is opened first, then a context is created on it and set
 * for the thread. The functions whose C names start with "al" rather than "alc" take no device or
 * context: they act on the one set for the calling thread. OpenAL reports a refusal through a
 * result or its own error state, not through an exception.
 */
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>The part of the OpenAL library that is used here, under its own names.</summary>
internal static unsafe partial class OpenAl
{
    /// <summary>
    /// The runtime tries each platform's usual prefix and ending with this name. It looks at the
    /// first call, so a missing library shows there as DllNotFoundException and a missing function
    /// as EntryPointNotFoundException; OpenAlOutput.TryAttach catches both.
    /// </summary>
    private const string Library = "openal";

    // Device and context.
    public const int FrequencyAttribute = 0x1007;
    public const int MaximumSendsAttribute = 0x20003;
    public const int HeadphoneFilterAttribute = 0x1992;
    public const int LimiterAttribute = 0x199A;
    public const int ChannelsAttribute = 0x1990;
    public const int SampleTypeAttribute = 0x1991;
    public const int StereoChannels = 0x1501;
    public const int FloatSamples = 0x1406;
    public const int IsConnected = 0x313;
    public const int StopSourcesOnDisconnect = 0x19AB;

    // Sources.
    public const int SourceRelative = 0x202;
    public const int Pitch = 0x1003;
    public const int Position = 0x1004;
    /// <summary>
    /// The same number as FrequencyAttribute, without a clash: that one goes to CreateContext, this
    /// one to SetSource.
    /// </summary>
    public const int Looping = 0x1007;
    public const int Buffer = 0x1009;
    public const int Gain = 0x100A;
    public const int SourceState = 0x1010;
    /// <summary>
    /// Counts the queued buffers that were played to their end. No more than these can be unqueued.
    /// </summary>
    public const int BuffersProcessed = 0x1016;
    public const int Stopped = 0x1014;
    /// <summary>
    /// Counts from the start of the queue, not of the clip, so ClipStream adds the sample at which
    /// its first queued piece begins.
    /// </summary>
    public const int SampleOffset = 0x1025;
    public const int SourceRadius = 0x1031;
    public const int DirectChannels = 0x1033;
    public const int DirectFilter = 0x20005;
    public const int AuxiliarySendFilter = 0x20006;

    // Buffers.
    public const int Mono16 = 0x1101;
    public const int Stereo16 = 0x1103;

    // Effects and filters.
    public const int KindOfObject = 0x8001;
    public const int EaxReverb = 0x8000;
    public const int LowPass = 1;
    /// <summary>
    /// A parameter of a filter, while LowPass is a value for KindOfObject and SlotEffect a
    /// parameter of a slot. All three are 1, so the compiler cannot notice a mix-up.
    /// </summary>
    public const int LowPassGain = 1;
    public const int SlotEffect = 1;
    public const int SlotGain = 2;

    /// <summary>
    /// A null name asks for the default device. The result is 0 if none can be opened.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcOpenDevice", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint OpenDevice(string? name);

    [LibraryImport(Library, EntryPoint = "alcLoopbackOpenDeviceSOFT", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint OpenLoopbackDevice(string? name);

    /// <summary>
    /// The device's contexts must be destroyed first, as AudioDevice.Dispose does, or it stays
    /// open.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcCloseDevice")]
    public static partial byte CloseDevice(nint device);

    /// <summary>
    /// The attributes are pairs of name and value, and a single 0 must follow the last pair to mark
    /// the end.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcCreateContext")]
    public static partial nint CreateContext(nint device, int* attributes);

    [LibraryImport(Library, EntryPoint = "alcSetThreadContext")]
    public static partial byte SetThreadContext(nint context);

    [LibraryImport(Library, EntryPoint = "alcDestroyContext")]
    public static partial void DestroyContext(nint context);

    /// <summary>
    /// The size is the number of integers that fit at the target, not of bytes.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")]
    public static partial void GetDeviceInteger(nint device, int parameter, int size, int* value);

    [LibraryImport(Library, EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint GetFunction(nint device, string name);

    /// <summary>
    /// The count is for each channel: 480 stereo samples need room for 960 floats.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcRenderSamplesSOFT")]
    public static partial void RenderSamples(nint device, float* samples, int count);

    [LibraryImport(Library, EntryPoint = "alcDevicePauseSOFT")]
    public static partial void PauseDevice(nint device);

    [LibraryImport(Library, EntryPoint = "alcDeviceResumeSOFT")]
    public static partial void ResumeDevice(nint device);

    [LibraryImport(Library, EntryPoint = "alDisable")]
    public static partial void Disable(int capability);

    [LibraryImport(Library, EntryPoint = "alDistanceModel")]
    public static partial void SetDistanceModel(int model);

    /// <summary>
    /// Holds back changes to sources until ProcessUpdates, so that they are heard together.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alDeferUpdatesSOFT")]
    public static partial void DeferUpdates();

    [LibraryImport(Library, EntryPoint = "alProcessUpdatesSOFT")]
    public static partial void ProcessUpdates();

    [LibraryImport(Library, EntryPoint = "alGenSources")]
    public static partial void CreateSources(int count, uint* sources);

    [LibraryImport(Library, EntryPoint = "alSourcePlay")]
    public static partial void PlaySource(uint source);

    [LibraryImport(Library, EntryPoint = "alSourceStop")]
    public static partial void StopSource(uint source);

    /// <summary>
    /// The type of the value picks the C function: 1 calls alSourcei, 1f calls alSourcef. Gain and
    /// Pitch need a float, Buffer and Looping an integer.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourcef")]
    public static partial void SetSource(uint source, int parameter, float value);

    [LibraryImport(Library, EntryPoint = "alSourcei")]
    public static partial void SetSource(uint source, int parameter, int value);

    [LibraryImport(Library, EntryPoint = "alSource3f")]
    public static partial void SetSource(uint source, int parameter, float x, float y, float z);

    /// <summary>
    /// For AuxiliarySendFilter the three values are the effect slot, the number of the send and the
    /// filter.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSource3i")]
    public static partial void SetSource(uint source, int parameter, int x, int y, int z);

    [LibraryImport(Library, EntryPoint = "alGetSourcei")]
    public static partial void GetSource(uint source, int parameter, int* value);

    [LibraryImport(Library, EntryPoint = "alSourceQueueBuffers")]
    public static partial void QueueBuffers(uint source, int count, uint* buffers);

    [LibraryImport(Library, EntryPoint = "alSourceUnqueueBuffers")]
    public static partial void UnqueueBuffers(uint source, int count, uint* buffers);

    [LibraryImport(Library, EntryPoint = "alGenBuffers")]
    public static partial void CreateBuffers(int count, uint* buffers);

    /// <summary>
    /// Buffers that a source still holds are not deleted; the source must let go of them first.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alDeleteBuffers")]
    public static partial void DeleteBuffers(int count, uint* buffers);

    /// <summary>
    /// Copies the data, so the caller may reuse its memory at once. A second of stereo at 48000 Hz
    /// is 192000 bytes.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alBufferData")]
    public static partial void FillBuffer(uint buffer, int format, short* data, int bytes, int hz);

    [LibraryImport(Library, EntryPoint = "alGenFilters")]
    public static partial void CreateFilters(int count, uint* filters);

    [LibraryImport(Library, EntryPoint = "alFilteri")]
    public static partial void SetFilter(uint filter, int parameter, int value);

    [LibraryImport(Library, EntryPoint = "alFilterf")]
    public static partial void SetFilter(uint filter, int parameter, float value);

    [LibraryImport(Library, EntryPoint = "alGenEffects")]
    public static partial void CreateEffects(int count, uint* effects);

    [LibraryImport(Library, EntryPoint = "alEffecti")]
    public static partial void SetEffect(uint effect, int parameter, int value);

    [LibraryImport(Library, EntryPoint = "alEffectf")]
    public static partial void SetEffect(uint effect, int parameter, float value);

    [LibraryImport(Library, EntryPoint = "alGenAuxiliaryEffectSlots")]
    public static partial void CreateEffectSlots(int count, uint* slots);

    [LibraryImport(Library, EntryPoint = "alAuxiliaryEffectSloti")]
    public static partial void SetEffectSlot(uint slot, int parameter, int value);

    [LibraryImport(Library, EntryPoint = "alAuxiliaryEffectSlotf")]
    public static partial void SetEffectSlot(uint slot, int parameter, float value);
}
