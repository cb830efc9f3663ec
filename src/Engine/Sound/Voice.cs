namespace Tarvik.Engine;

/// <summary>One sound as the sound library plays it: a whole clip in one buffer, or music in short pieces.</summary>
internal sealed unsafe class Voice
{
    /// <summary>Pieces of music lie ready for this long: a scene that is being built must not make a gap.</summary>
    private const int Pieces = 8;
    private const int PieceFrames = 4800;
    private const int MostChannels = 2;

    /// <summary>The largest change of volume between two updates, so that none is heard as a click.</summary>
    private const float GainStep = 0.35f;

    /// <summary>What is cut off fades within some sixty milliseconds: the ear takes less for a knock, and low notes for a thump.</summary>
    private const float LastGainStep = 0.1f;

    private readonly ClipBuffers buffers;
    private readonly uint source;
    private readonly uint[] pieces = new uint[Pieces];
    private readonly short[] samples = new short[PieceFrames * MostChannels];
    private SoundReader? reader;
    private bool isSounding;
    private bool readerIsDone;
    private int piecesUsed;
    private float gain;
    private float lastPitch;
    private bool lastLoop;

    public Voice(ClipBuffers buffers, int resampler)
    {
        this.buffers = buffers;
        uint made;
        OpenAl.GenSources(1, &made);
        source = made;
        OpenAl.Set(source, OpenAl.SourceRelative, 1);
        if (resampler >= 0) OpenAl.Set(source, OpenAl.Resampler, resampler);
    }

    public AudioClip? Clip { get; private set; }

    /// <summary>The source that it plays for; 0 when it plays its end alone, or nothing.</summary>
    public int Owner { get; set; }

    public int Starts { get; private set; }

    public int Cuts { get; private set; }

    public bool IsFree => Owner == 0 && !isSounding;

    /// <summary>It fades to silence and is free then.</summary>
    public bool IsClosing { get; set; }

    /// <param name="share">What speech leaves of everything else.</param>
    public void Start(in SourceSnapshot wanted, float share)
    {
        Clip = wanted.Clip;
        (Owner, Starts, Cuts) = (wanted.Number, wanted.Starts, wanted.Cuts);
        IsClosing = false;
        // The game's clock has gone on a little since the start; the ear wants the whole attack, at once. A sound that
        // is entered in its middle fades in.
        int from = wanted.Frame <= Clip.SampleRate / 5 ? 0 : wanted.Frame;
        gain = from == 0 ? wanted.Gain * (Clip.Data.IsVoice ? 1 : share) : 0;
        OpenAl.Set(source, OpenAl.Gain, gain);
        lastPitch = 0;
        lastLoop = false;
        OpenAl.Set(source, OpenAl.Looping, 0);
        if (Clip.Data.Coding == SoundCoding.Pcm16) StartWhole(from);
        else StartStream(from, wanted.IsLooping);
        isSounding = true;
        Follow(wanted, share);
        OpenAl.Play(source);
    }

    public void Follow(in SourceSnapshot wanted, float share)
    {
        if (!isSounding) return;
        Approach(wanted.Gain * (Clip!.Data.IsVoice ? 1 : share));
        if (wanted.Pitch != lastPitch) OpenAl.Set(source, OpenAl.Pitch, lastPitch = wanted.Pitch);
        if (wanted.IsLooping != lastLoop)
        {
            lastLoop = wanted.IsLooping;
            if (reader == null) OpenAl.Set(source, OpenAl.Looping, lastLoop ? 1 : 0);
        }
        var direction = Maths.NormalizeOrZero(wanted.Place);
        OpenAl.Set(source, OpenAl.Position, direction.X, direction.Y, -direction.Z);
    }

    /// <summary>Goes on by itself: decodes music, fades out, and becomes free at its end.</summary>
    public void Update()
    {
        if (!isSounding) return;
        if (IsClosing)
        {
            if (gain <= 0)
            {
                Silence();
                return;
            }
            Approach(0, LastGainStep);
        }
        if (reader != null) Refill();
        int state;
        OpenAl.Get(source, OpenAl.SourceState, &state);
        if (state != OpenAl.Stopped) return;
        int queued = 0;
        if (reader != null) OpenAl.Get(source, OpenAl.BuffersQueued, &queued);
        // Music that ran dry because the machine was busy goes on.
        if (queued > 0 && !readerIsDone) OpenAl.Play(source);
        else Silence();
    }

    public void Delete()
    {
        Silence();
        uint old = source;
        OpenAl.DeleteSources(1, &old);
        if (pieces[0] == 0) return;
        fixed (uint* p = pieces) OpenAl.DeleteBuffers(Pieces, p);
    }

    /// <summary>It stays with its owner: a sound that has ended here must not begin again because the game's clock lags.</summary>
    private void Silence()
    {
        OpenAl.Stop(source);
        OpenAl.Set(source, OpenAl.Buffer, 0);
        reader = null;
        isSounding = false;
    }

    private void Approach(float target, float most = GainStep)
    {
        if (target == gain) return;
        gain += Math.Clamp(target - gain, -most, most);
        OpenAl.Set(source, OpenAl.Gain, gain);
    }

    private void StartWhole(int frame)
    {
        reader = null;
        OpenAl.Set(source, OpenAl.Buffer, (int)buffers.Of(Clip!));
        if (frame > 0) OpenAl.Set(source, OpenAl.SampleOffset, Math.Min(frame, Clip!.Data.Frames - 1));
    }

    private void StartStream(int frame, bool isLooping)
    {
        if (pieces[0] == 0)
        {
            fixed (uint* p = pieces) OpenAl.GenBuffers(Pieces, p);
        }
        reader = Clip!.Open();
        reader.Seek(frame);
        readerIsDone = false;
        lastLoop = isLooping;
        // The first two pieces are enough to begin with; the others follow while it plays.
        for (int i = 0; i < 2 && !readerIsDone; i++) Queue(pieces[i]);
        piecesUsed = 2;
    }

    private void Refill()
    {
        int processed;
        OpenAl.Get(source, OpenAl.BuffersProcessed, &processed);
        for (; piecesUsed < Pieces && !readerIsDone; piecesUsed++) Queue(pieces[piecesUsed]);
        for (; processed > 0 && !readerIsDone; processed--)
        {
            uint piece;
            OpenAl.UnqueueBuffers(source, 1, &piece);
            Queue(piece);
        }
    }

    private void Queue(uint piece)
    {
        int channels = Clip!.Data.Channels;
        int filled = 0;
        while (filled < PieceFrames)
        {
            int read = reader!.Read(samples.AsSpan(filled * channels, (PieceFrames - filled) * channels));
            filled += read;
            if (read > 0) continue;
            if (!lastLoop || reader.Position == 0)
            {
                readerIsDone = true;
                break;
            }
            reader.Seek(0);
        }
        if (filled == 0) return;
        fixed (short* p = samples)
        {
            OpenAl.BufferData(
                piece, channels == 1 ? OpenAl.Mono16 : OpenAl.Stereo16, p, filled * channels * sizeof(short), Clip.SampleRate);
        }
        OpenAl.QueueBuffers(source, 1, &piece);
    }
}
