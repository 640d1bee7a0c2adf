namespace Oskel;

/// <summary>Something to do with a play.</summary>
public delegate void StreamerConfiguration(ISoundStreamer streamer);
