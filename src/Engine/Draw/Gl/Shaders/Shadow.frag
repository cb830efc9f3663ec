in vec3 card;
uniform sampler2DArray relief;

// Leaves throw the shadows of their outlines.
void main()
{
    if (card.z > 16.5 && card.z < 20.5 && texture(relief, card).a < 0.4) discard;
}
