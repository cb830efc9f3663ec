using System.Buffers.Binary;

namespace Tarvik;

/// <summary>
/// Goes through the fields of a save file one after the other, either writing them or reading them, so that one list of
/// fields serves both. A field that is missing or holds a value that cannot be keeps the value that it had.
/// </summary>
public ref struct SaveFields
{
    private readonly Span<byte> bytes;
    private readonly bool isWriting;
    private int at;
    private bool isPartSound = true;

    private SaveFields(Span<byte> bytes, bool isWriting)
    {
        this.bytes = bytes;
        this.isWriting = isWriting;
    }

    /// <summary>Every field was there, with a value that it can have.</summary>
    public bool IsSound { get; private set; } = true;

    /// <summary>The same for the fields since the last call: a file may be sound in one part and damaged in another.</summary>
    public bool EndPart()
    {
        bool wasSound = isPartSound;
        isPartSound = true;
        return wasSound;
    }

    /// <summary>The file is shorter than its fields.</summary>
    public bool IsCut { get; private set; }

    public static SaveFields Reading(byte[] file) => new(file, false);

    public static SaveFields Writing(Span<byte> file) => new(file, true);

    public void Version(ref ushort value)
    {
        var field = Next(2);
        if (isWriting) BinaryPrimitives.WriteUInt16LittleEndian(field, value);
    }

    public void Int(ref int value, int least, int most)
    {
        var field = Next(4);
        if (isWriting) BinaryPrimitives.WriteInt32LittleEndian(field, value);
        else if (field.Length > 0) Take(ref value, BinaryPrimitives.ReadInt32LittleEndian(field), least, most);
    }

    public void Float(ref float value, float least, float most)
    {
        var field = Next(4);
        if (isWriting) BinaryPrimitives.WriteSingleLittleEndian(field, value);
        else if (field.Length > 0) Take(ref value, BinaryPrimitives.ReadSingleLittleEndian(field), least, most);
    }

    public void Byte(ref byte value, byte most)
    {
        var field = Next(1);
        if (isWriting) field[0] = value;
        else if (field.Length > 0) Take(ref value, field[0], byte.MinValue, most);
    }

    /// <summary>A number of eight bytes.</summary>
    public void Double(ref float value, float least, float most)
    {
        var field = Next(8);
        if (isWriting) BinaryPrimitives.WriteDoubleLittleEndian(field, value);
        else if (field.Length > 0) Take(ref value, (float)BinaryPrimitives.ReadDoubleLittleEndian(field), least, most);
    }

    /// <summary>A small number that has four bytes in the file; the upper ones don't count.</summary>
    public void WideByte(ref byte value, byte most)
    {
        int wide = value;
        Int(ref wide, int.MinValue, int.MaxValue);
        if (!isWriting) Take(ref value, (byte)wide, byte.MinValue, most);
    }

    public void WideShort(ref short value, short least, short most)
    {
        int wide = value;
        Int(ref wide, int.MinValue, int.MaxValue);
        if (!isWriting) Take(ref value, (short)wide, least, most);
    }

    /// <summary>Yes is 1, all else is no.</summary>
    public void WideFlag(ref bool value)
    {
        int wide = value ? 1 : 0;
        Int(ref wide, int.MinValue, int.MaxValue);
        if (!isWriting && !IsCut) value = wide == 1;
    }

    /// <summary>Letters of a name; whatever the game's fonts lack becomes a blank.</summary>
    public void Letters(byte[] letters)
    {
        var field = Next(letters.Length);
        if (isWriting) letters.CopyTo(field);
        for (int i = 0; !isWriting && i < field.Length; i++) letters[i] = field[i] is >= 32 and < 128 ? field[i] : (byte)' ';
    }

    private void Take<T>(ref T value, T found, T least, T most) where T : IComparable<T>
    {
        // A number that isn't one compares below everything.
        if (found.CompareTo(least) >= 0 && found.CompareTo(most) <= 0) value = found;
        else IsSound = isPartSound = false;
    }

    /// <summary>The bytes of the next field, or none if the file ends within it.</summary>
    private Span<byte> Next(int length)
    {
        if (IsCut || at + length > bytes.Length)
        {
            IsCut = true;
            IsSound = isPartSound = false;
            return [];
        }
        at += length;
        return bytes.Slice(at - length, length);
    }
}
