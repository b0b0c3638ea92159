layout(location = 0) in vec2 at;        // pixels from the top left
layout(location = 1) in vec2 place;
layout(location = 2) in vec4 tint;
layout(location = 3) in vec4 rim;
layout(location = 4) in vec4 kind;      // the only bytes not normalised

uniform vec2 size;

out vec2 spot;
out vec4 fill;
out vec4 edge;
flat out ivec4 how;

void main()
{
    spot = place;
    fill = vec4(tint.rgb, 1) * tint.a;
    edge = vec4(rim.rgb, 1) * rim.a;
    how = ivec4(kind);
    gl_Position = vec4(at.x / size.x * 2 - 1, 1 - at.y / size.y * 2, 0, 1);
}
